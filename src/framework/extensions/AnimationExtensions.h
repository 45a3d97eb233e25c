#pragma once

#include "engine/motion/ClipPlayer.h"

// Controls the default clip of a ClipPlayer. When the player has no clips, PlayAndWaitFinishedAsync() logs an error,
// and the other functions do nothing.
namespace Orvel::Extensions::AnimationExtensions {

// The task ends in the first frame in which no clip is playing.
Task<> WaitFinishedAsync(Ref<ClipPlayer> animation, CancelToken token = {});

// Activates the node of the ClipPlayer first.
Task<> PlayAndWaitFinishedAsync(Ref<ClipPlayer> animation, CancelToken token = {});

// Jumps to the end of the clip.
void Skip(Ref<ClipPlayer> animation);

// Jumps to the start of the clip, and sets its speed to 1. Does not start a clip that is not playing.
void Reset(Ref<ClipPlayer> animation);

void PlayReverse(Ref<ClipPlayer> animation);

} // namespace Orvel::Extensions::AnimationExtensions
