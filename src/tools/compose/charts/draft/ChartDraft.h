#pragma once

#include "tools/compose/score/Score.h"

namespace Compose {

// Returns the text of four charts to start from. Each has the weightiest notes for which its difficulty has room.
// Higher notes lie further right, and long ones are held. The build accepts these charts, but ideas, chords, paths and
// speeds are left to the author.
std::string DraftCharts(const Score& score);

} // namespace Compose
