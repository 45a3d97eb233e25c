#pragma once

#include "engine/graphics/GraphicSettings.h"
#include "engine/graphics/Picture.h"
#include "engine/scene/Component.h"

// One logo of the splash screen, with the voice that speaks while it is shown. This component draws nothing itself.
class CompanyLogo : public Component {
public:
    const std::shared_ptr<Picture>& Logo() const { return _logo; }
    const std::string& CallCueName() const { return _callCueName; }

private:
    Setting<std::shared_ptr<Picture>> _logo{this, "_logo"};
    Setting<std::string> _callCueName{this, "_callCueName"};
};
