#include "live/result/LiveResultAnimationPanelBase.h"

#include "assets/sound/SoundPlayer.h"
#include "framework/extensions/AnimationExtensions.h"

REGISTER_COMPONENT(LiveResultAnimationPanelBase);

Task<> LiveResultAnimationPanelBase::ShowAsync(bool isPlayAnimation)
{
    if (isPlayAnimation) {
        SoundPlayer::SE().Play(OutgameSE::Scroll);
        return _animation->PlayToEnd();
    }
    _animation->SetActive(true);
    _animation->Play();
    Orvel::Extensions::AnimationExtensions::Skip(_animation);
    return {};
}
