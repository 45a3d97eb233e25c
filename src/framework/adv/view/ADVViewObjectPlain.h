#pragma once

#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

// A view that the stage's layout brings along, under a name of its own.
class ADVViewObjectPlain : public ADVViewObjectBase {
public:
    const std::string& ObjectName() const { return _objectName; }

private:
    Setting<std::string> _objectName{this, "_objectName"};
};

} // namespace Orvel::ADV
