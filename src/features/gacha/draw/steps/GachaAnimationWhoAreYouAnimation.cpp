#include "features/gacha/draw/steps/GachaAnimationWhoAreYouAnimation.h"

#include "assets/sound/SoundPlayer.h"
#include "features/gacha/draw/stage/GachaAnimationPostEffect.h"
#include "features/gacha/draw/steps/GachaAnimationCommonPlayable.h"

REGISTER_COMPONENT(GachaAnimationWhoAreYouAnimation);

Task<> GachaAnimationWhoAreYouAnimation::PlayAsync(CancelToken token)
{
    if (token.IsCancelled())
        co_return;
    _root->SetActive(true);
    _playableDirector->SetTime(0);
    SoundPlayer::SE().Play(OutgameSE::AnniversaryGacha1);
    co_await _playableDirector->PlayToEnd(token);
    _root->SetActive(false);
    PreparePlayable();
}

void GachaAnimationWhoAreYouAnimation::PreparePlayable()
{
    GachaAnimationCommonPlayable::Prepare(_playableDirector);
}
