#include "ui/animation/AnimationTimeKeeper.h"

REGISTER_COMPONENT(AnimationTimeKeeper);

void AnimationTimeKeeper::OnActive()
{
    if (ClipState* state = FirstState())
        state->time = _time;
}

void AnimationTimeKeeper::UpdateLate()
{
    if (const ClipState* state = FirstState())
        _time = state->time;
}

ClipState* AnimationTimeKeeper::FirstState() const
{
    return _animation && !_animation->States().empty() ? &_animation->States().front() : nullptr;
}
