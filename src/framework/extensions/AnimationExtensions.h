#pragma once

#include "engine/motion/ClipPlayer.h"

// Steers the default clip of a player. Without one, nothing happens.
namespace Orvel::Extensions::AnimationExtensions {

// Ends in the first frame in which nothing plays.
Task<> WaitFinishedAsync(Ref<ClipPlayer> animation, CancelToken token = {});

// Activates the player's node first.
Task<> PlayAndWaitFinishedAsync(Ref<ClipPlayer> animation, CancelToken token = {});

// To the clip's end.
void Skip(Ref<ClipPlayer> animation);

// To the clip's start, forwards.
void Reset(Ref<ClipPlayer> animation);

void PlayReverse(Ref<ClipPlayer> animation);

} // namespace Orvel::Extensions::AnimationExtensions
