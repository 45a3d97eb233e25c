#include "ui/animation/AnimationEventReceiver.h"

#include "assets/sound/SoundPlayer.h"

REGISTER_COMPONENT(AnimationEventReceiver);

void AnimationEventReceiver::PlaySE(OutgameSE se) const
{
    SoundPlayer::SE().Play(se);
}
