#include "framework/extensions/AnimationExtensions.h"

namespace Orvel::Extensions {

Task<> AnimationExtensions::WaitFinishedAsync(Ref<ClipPlayer> animation, CancelToken token)
{
    return animation->Finished(std::move(token));
}

Task<> AnimationExtensions::PlayAndWaitFinishedAsync(Ref<ClipPlayer> animation, CancelToken token)
{
    return animation->PlayToEnd({}, std::move(token));
}

void AnimationExtensions::Skip(Ref<ClipPlayer> animation)
{
    if (ClipState* state = animation->DefaultState())
        state->time = state->Length();
}

void AnimationExtensions::Reset(Ref<ClipPlayer> animation)
{
    if (ClipState* state = animation->DefaultState()) {
        state->speed = 1;
        state->time = 0;
    }
}

void AnimationExtensions::PlayReverse(Ref<ClipPlayer> animation)
{
    if (ClipState* state = animation->DefaultState()) {
        state->speed = -1;
        state->time = state->Length();
        animation->Play();
    }
}

} // namespace Orvel::Extensions
