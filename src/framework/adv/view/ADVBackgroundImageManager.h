#pragma once

#include "framework/adv/view/ADVViewBackground.h"

namespace Orvel::ADV {

class ADVBackgroundImageManager : public Component {
public:
    Ref<ADVViewBackground> BackgroundView() const { return _background; }
    float GetWidth() const { return GetRect()->Width(); }

    // These two functions do nothing when the script has removed the background.
    Task<> ShowImageAsync(const std::string& bgImgPath, float duration, const std::string& transitionType);
    Task<> ShowColorAsync(Color color, float duration);

private:
    Wired<ADVViewBackground> _background{this, "_background"};
};

} // namespace Orvel::ADV
