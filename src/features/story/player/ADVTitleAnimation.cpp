#include "features/story/player/ADVTitleAnimation.h"

#include "engine/motion/ClipPlayer.h"

REGISTER_COMPONENT(ADVTitleAnimation);

void ADVTitleAnimation::OnStart()
{
    if (_unpauseButton)
        _unpauseButton->OnClick.Add(this, [this] {
            _isTapped = !_isBeingPaused;
            Unpause();
        });
}

void ADVTitleAnimation::Pause()
{
    if (!AllowPause || _isTapped)
        return;
    SetSpeed(0);
    ShowPaused(true);
}

void ADVTitleAnimation::Unpause()
{
    if (!_isBeingPaused)
        return;
    SetSpeed(1);
    ShowPaused(false);
}

void ADVTitleAnimation::ShowPaused(bool isPaused)
{
    _isBeingPaused = isPaused;
    if (_pauseIcon)
        _pauseIcon->SetActive(isPaused);
}

void ADVTitleAnimation::SetSpeed(float speed)
{
    for (ClipState& state : GetNode()->Get<ClipPlayer>()->States())
        state.speed = speed;
}
