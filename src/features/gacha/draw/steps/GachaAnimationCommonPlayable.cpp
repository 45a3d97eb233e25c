#include "features/gacha/draw/steps/GachaAnimationCommonPlayable.h"

REGISTER_COMPONENT(GachaAnimationCommonPlayable);

Task<> GachaAnimationCommonPlayable::PlayAsync(CancelToken token)
{
    SetActive(true);
    return GachaAnimationTapDetector::PlayUntilTappedAsync(*this, _director->PlayToEnd(token),
                                                           GetNode()->Get<GachaAnimationTapDetector>(), token);
}
