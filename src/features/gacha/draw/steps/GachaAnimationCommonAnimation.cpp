#include "features/gacha/draw/steps/GachaAnimationCommonAnimation.h"

REGISTER_COMPONENT(GachaAnimationCommonAnimation);

Task<> GachaAnimationCommonAnimation::PlayAsync(CancelToken token)
{
    SetActive(true);
    return GachaAnimationTapDetector::PlayUntilTappedAsync(*this, _animation->PlayToEnd({}, token),
                                                           GetNode()->Get<GachaAnimationTapDetector>(), token);
}
