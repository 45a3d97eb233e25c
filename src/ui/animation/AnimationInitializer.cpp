#include "ui/animation/AnimationInitializer.h"

#include "engine/motion/ClipPlayer.h"

REGISTER_COMPONENT(AnimationInitializer);

void AnimationInitializer::OnStart()
{
    const Ref<ClipPlayer> animation = GetNode()->Get<ClipPlayer>();
    ClipState* state = animation->DefaultState();
    if (!state)
        return;
    state->enabled = true;
    state->weight = 1;
    state->time = 0;
    animation->Sample();
    state->enabled = animation->AutoPlays();
}
