#include "features/gacha/draw/reveal/GachaAnimationFlavorText.h"

REGISTER_COMPONENT(GachaAnimationFlavorText);

Task<> GachaAnimationFlavorText::PlayAsync(CancelToken token)
{
    _flavor->SetActive(true);
    _textAnimation->SetTotalDuration(TotalSeconds);
    co_await CatchCancel(_textAnimation->PlayAsync(token));
}
