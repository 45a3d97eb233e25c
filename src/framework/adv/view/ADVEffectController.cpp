#include "framework/adv/view/ADVEffectController.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVEffectController, ADVViewObjectBase);

Task<> ADVEffectController::ShowAsync(float fadeTime)
{
    ++_showCount;
    SetActive(true);
    return FadeAsync(FadeType::FadeIn, fadeTime);
}

Task<> ADVEffectController::HideAsync(float fadeTime)
{
    const int shown = _showCount;
    co_await FadeAsync(FadeType::FadeOut, fadeTime);
    if (shown == _showCount)
        SetActive(false);
}

} // namespace Orvel::ADV
