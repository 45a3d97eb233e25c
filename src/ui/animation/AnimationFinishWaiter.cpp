#include "ui/animation/AnimationFinishWaiter.h"

REGISTER_COMPONENT(AnimationFinishWaiter);

void AnimationFinishWaiter::Update()
{
    if (!_animation)
        _animation = GetNode()->Get<ClipPlayer>();
    if (!_animation || !_animation->IsPlaying())
        SetActive(false);
}
