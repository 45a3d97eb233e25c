#include "features/story/player/ADVTitleAnimation.h"

#include "engine/motion/ClipPlayer.h"

REGISTER_COMPONENT(ADVTitleAnimation);

void ADVTitleAnimation::OnStart()
{
    if (_unpauseButton)
        _unpauseButton->OnClick.Add(this, [this] { Unpause(); });
}

void ADVTitleAnimation::Pause()
{
    if (!AllowPause)
        return;
    SetSpeed(0);
    _isBeingPaused = true;
}

void ADVTitleAnimation::Unpause()
{
    if (std::exchange(_isBeingPaused, false))
        SetSpeed(1);
}

void ADVTitleAnimation::SetSpeed(float speed)
{
    for (ClipState& state : GetNode()->Get<ClipPlayer>()->States())
        state.speed = speed;
}
