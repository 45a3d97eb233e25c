#include "features/gacha/draw/reveal/GachaAnimationFadeOut.h"

#include "assets/sound/SoundPlayer.h"

REGISTER_COMPONENT(GachaAnimationFadeOut);
REGISTER_COMPONENT(GachaAnimationFlavorFadeOut, GachaAnimationFadeOut);
REGISTER_COMPONENT(GachaAnimationGraphicFadeOut, GachaAnimationFadeOut);

Task<> GachaAnimationFadeOut::PlayAsync(CancelToken token)
{
    _canGoNext = false;
    _animation->Play();
    SoundPlayer::SE().Play(OutgameSE::GachaCardGet4);
    co_await CatchCancel(Until(this, [this] { return _canGoNext; }, token));
    _animation->Stop();
}

void GachaAnimationFadeOut::OnInactive()
{
    _animation->Stop();
    for (const Ref<Graphic>& target : _resetTargets)
        target->SetAlpha(0);
}
