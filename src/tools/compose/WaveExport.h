#pragma once

#include "core/Bytes.h"
#include "engine/audio/sheet/Cue.h"

namespace Compose {

// Returns the sound of a cue as the game plays it. An endless cue goes on after its end with up to four seconds from
// the start of its loop, so that one can hear the seam.
std::vector<StereoSample> PlayThrough(const Cue& cue);

// The bytes of a WAV file with 32-bit floats.
Bytes ToWaveFile(std::span<const StereoSample> samples);

} // namespace Compose
