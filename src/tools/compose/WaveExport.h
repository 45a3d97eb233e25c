#pragma once

#include "core/Bytes.h"
#include "engine/audio/sheet/Cue.h"

namespace Compose {

// A cue as the game plays it. Of an endless one: to its end, and on for a while behind the jump back.
std::vector<StereoSample> PlayThrough(const Cue& cue);

// The bytes of a WAV file with 32-bit floats.
Bytes ToWaveFile(std::span<const StereoSample> samples);

} // namespace Compose
