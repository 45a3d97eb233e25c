#pragma once

#include "core/Bytes.h"
#include "engine/audio/sheet/Cue.h"

namespace Compose {

// Returns the sound of a cue as the game plays it. After the end of an endless cue, up to four seconds from the start
// of its loop are added, so that one can hear the transition.
std::vector<StereoSample> PlayThrough(const Cue& cue);

// The bytes of a WAV file with 32-bit floats.
Bytes ToWaveFile(std::span<const StereoSample> samples);

} // namespace Compose
