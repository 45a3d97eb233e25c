#pragma once

#include "tools/compose/dsp/Stereo.h"

// Loudness in LUFS, as broadcasters measure it: weighted like the ear, over windows of 400 ms.
namespace Compose {

// Of the whole sound, without its pauses.
float LoudnessOf(const Stereo& sound);

// Of the loudest window: how loud a short sound seems.
float LoudestMomentOf(const Stereo& sound);

// For each frame the highest value of either side, counting what lies between the samples.
Channel TruePeaksOf(const Stereo& sound);

} // namespace Compose
