#pragma once

#include "tools/compose/dsp/Stereo.h"
#include "tools/compose/score/Song.h"

namespace Compose {

// The highest peak that a finished sound may have. Encoding as Opus can raise peaks by more than 1 dB, so this leaves
// some room.
inline constexpr float CeilingDecibels = -2.5f;

// Finishes a mix. Brings it to this loudness in LUFS, and closer to the balance of low and high frequencies that all
// our music should have.
void Master(const Song& song, float loudness, Stereo& sound);

} // namespace Compose
