#include "framework/adv/view/ADVFadeManager.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVFadeManager);

Task<> ADVFadeManager::FadeAsync(FadeType fadeType, const std::string& transitionColor, float duration)
{
    const CancelToken token = _fade.Renew();
    const float end = fadeType == FadeType::FadeIn ? 1 : 0;
    if (transitionColor == "黒" || transitionColor == "白") {
        const float brightness = transitionColor == "白" ? 1 : 0;
        _sceneTransition->SetColor({brightness, brightness, brightness, 1 - end});
    }
    return Settled(Animate(this, Animated::Alpha(Ref<Graphic>(_sceneTransition)), end, duration, {.token = token}));
}

} // namespace Orvel::ADV
