#pragma once

#include "engine/graphics/GraphicSettings.h"
#include "engine/graphics/Picture.h"
#include "engine/scene/Component.h"

// One logo of the splash screen, and the voice that is played while it is visible. SplashScreen draws the logo.
class CompanyLogo : public Component {
public:
    const std::shared_ptr<Picture>& Logo() const { return _logo; }
    const std::string& CallCueName() const { return _callCueName; }

private:
    Setting<std::shared_ptr<Picture>> _logo{this, "_logo"};
    Setting<std::string> _callCueName{this, "_callCueName"};
};
