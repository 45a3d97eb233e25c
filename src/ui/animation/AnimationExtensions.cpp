#include "ui/animation/AnimationExtensions.h"

void AnimationExtensions::RewindAndStop(Ref<ClipPlayer> animation)
{
    animation->Rewind();
    // Sample() shows only clips that are enabled, and a clip that has ended is not. So when none is, the default clip
    // is enabled here.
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
