#pragma once

#include "tools/compose/dsp/Stereo.h"

// Loudness in LUFS, as broadcasters measure it: in windows of 400 ms, with frequencies weighted as the ear hears them.
namespace Compose {

// The loudness of a whole sound, without its pauses.
float LoudnessOf(const Stereo& sound);

// The loudness of the loudest 400 ms. It tells how loud a short sound seems.
float LoudestMomentOf(const Stereo& sound);

// Returns for each frame the highest amplitude that the left or the right channel has between this frame and the next
// one. Between two samples, the wave can be higher than at the samples themselves. In soft parts, this is ignored.
Channel TruePeaksOf(const Stereo& sound);

} // namespace Compose
