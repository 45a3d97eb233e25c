#pragma once

#include "core/Bytes.h"
#include "engine/audio/sheet/Cue.h"

namespace Compose {

// Returns the sound of a cue as the game plays it. A cue with a loop is played once, and then up to four seconds from
// the start of the loop follow, so that one can hear the transition.
std::vector<StereoSample> PlayThrough(const Cue& cue);

// The bytes of a WAV file with 32-bit floats.
Bytes ToWaveFile(std::span<const StereoSample> samples);

} // namespace Compose
