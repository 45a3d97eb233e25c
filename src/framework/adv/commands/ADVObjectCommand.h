#pragma once

#include "framework/adv/script/ADVCommandBase.h"
#include "framework/adv/view/ADVViewObjectManager.h"

namespace Orvel::ADV {

// Base of commands whose first value is the name of an object on the stage.
class ADVObjectCommand : public ADVCommandBase {
public:
    void DeclareParameters(ADVCommandParams& params) override { params.Required(Positional, &_objectName); }

protected:
    std::shared_ptr<ADVViewObjectManager> Views() const { return Require<ADVViewObjectManager>(); }

    std::string _objectName;
};

} // namespace Orvel::ADV
