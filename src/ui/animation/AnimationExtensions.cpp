#include "ui/animation/AnimationExtensions.h"

void AnimationExtensions::RewindAndStop(Ref<ClipPlayer> animation)
{
    animation->Rewind();
    // Sample() only shows clips that are enabled. A clip that has ended is disabled. If no clip is enabled, enable the
    // default clip.
    ClipState* defaultState = animation->DefaultState();
    if (defaultState && std::ranges::none_of(animation->States(), &ClipState::enabled))
        defaultState->enabled = true;
    animation->Sample();
    animation->Stop();
}

void AnimationExtensions::SetClipIndex(Ref<ClipPlayer> animation, int index)
{
    if (index >= 0 && index < std::ssize(animation->States()))
        animation->SetDefaultClip(animation->States()[index].Name());
}
