#pragma once

#include "tools/compose/dsp/Stereo.h"
#include "tools/compose/score/Song.h"

namespace Compose {

// The highest peak that a finished sound may have. It leaves some room, because coding as Opus raises peaks by more
// than 1 dB.
inline constexpr float CeilingDecibels = -2.5f;

// Finishes a mix. It gets the balance of low and high frequencies that all our music has, and this loudness in LUFS.
void Master(const Song& song, float loudness, Stereo& sound);

} // namespace Compose
