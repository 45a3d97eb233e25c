#pragma once

#include "tools/compose/dsp/Stereo.h"
#include "tools/compose/score/Song.h"

namespace Compose {

// Opus raises peaks by more than a decibel.
inline constexpr float CeilingDecibels = -2.5f;

// Gives a mix the balance that all our music has, and this loudness in LUFS.
void Master(const Song& song, float loudness, Stereo& sound);

} // namespace Compose
