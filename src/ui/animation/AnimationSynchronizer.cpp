#include "ui/animation/AnimationSynchronizer.h"

#include "engine/app/Clock.h"

REGISTER_COMPONENT(AnimationSynchronizer);

void AnimationSynchronizer::Update()
{
    ClipState* state = _animation ? _animation->DefaultState() : nullptr;
    if (state)
        state->time = static_cast<float>(Clock::SceneTime());
}
