#pragma once

#include "engine/motion/ClipPlayer.h"

// Waiting, skipping and reversing are in Orvel::Extensions::AnimationExtensions.
namespace AnimationExtensions {

// Shows the first pose of what plays, and stops. An idle player shows that of its default clip.
void RewindAndStop(Ref<ClipPlayer> animation);

// Makes the clip at that position the default one; does nothing when there is none.
void SetClipIndex(Ref<ClipPlayer> animation, int index);

} // namespace AnimationExtensions
