#pragma once

#include "tools/compose/dsp/Stereo.h"

// Loudness in LUFS, as broadcasters measure it: in windows of 400 ms, with frequencies weighted as the ear hears them.
namespace Compose {

// The loudness of a whole sound, without its pauses.
float LoudnessOf(const Stereo& sound);

// The loudness of the loudest 400 ms. It tells how loud a short sound seems.
float LoudestMomentOf(const Stereo& sound);

// Returns for each frame the highest amplitude of the wave from this frame to the next one, in either channel. Between
// two frames, the wave can be higher than at the frames themselves. In soft parts, only the amplitude at the frame
// itself is measured.
Channel TruePeaksOf(const Stereo& sound);

} // namespace Compose
