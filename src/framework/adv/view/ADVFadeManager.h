#pragma once

#include "engine/graphics/Image.h"
#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

// Covers the whole stage with black or white, and uncovers it.
class ADVFadeManager : public Component {
public:
    // FadeIn brings the cover. Any colour but "黒" and "白" leaves the cover's own.
    Task<> FadeAsync(FadeType fadeType, const std::string& transitionColor, float duration);

private:
    Wired<Image> _sceneTransition{this, "_sceneTransition"};
    CancelSource _fade;
};

} // namespace Orvel::ADV
