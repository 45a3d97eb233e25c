#include "framework/adv/view/ADVViewSheet.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewSheet);
REGISTER_COMPONENT(ADVViewForeground, ADVViewSheet);
REGISTER_COMPONENT(ADVViewMiddleground, ADVViewSheet);

Task<> ADVViewSheet::FadeAsync(float from, float to, float duration)
{
    const CancelToken token = _fadeCanceller.Renew();
    _canvasGroup->SetAlpha(from);
    co_await CatchCancel(Animate(this, Animated::Alpha(_canvasGroup), to, duration, {.token = token}));
}

} // namespace Orvel::ADV
