#pragma once

#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

// A view that belongs to the stage's layout. The layout also sets the name by which scripts address the view.
class ADVViewObjectPlain : public ADVViewObjectBase {
public:
    const std::string& ObjectName() const { return _objectName; }

private:
    Setting<std::string> _objectName{this, "_objectName"};
};

} // namespace Orvel::ADV
