#pragma once

#include "engine/graphics/Image.h"
#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

// Covers the whole stage with black or white, and uncovers it.
class ADVFadeManager : public Component {
public:
    // FadeType::FadeIn covers the stage, any other type uncovers it. The colour is "黒" (black) or "白" (white). Any
    // other text keeps the colour that the cover has.
    Task<> FadeAsync(FadeType fadeType, const std::string& transitionColor, float duration);

private:
    Wired<Image> _sceneTransition{this, "_sceneTransition"};
    CancelSource _fade;
};

} // namespace Orvel::ADV
