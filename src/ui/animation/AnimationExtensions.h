#pragma once

#include "engine/motion/ClipPlayer.h"

// Functions for the clips of a ClipPlayer. Further functions, such as waiting, skipping and playing backwards, are in
// Orvel::Extensions::AnimationExtensions.
namespace AnimationExtensions {

// Shows the first frame of the clip that is playing, and stops it. When nothing is playing, the first frame of the
// default clip is shown.
void RewindAndStop(Ref<ClipPlayer> animation);

// Makes the clip with this index the default one. Does nothing when there is no such clip.
void SetClipIndex(Ref<ClipPlayer> animation, int index);

} // namespace AnimationExtensions
