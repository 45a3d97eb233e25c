#pragma once

#include "tools/compose/score/Score.h"

namespace Compose {

// Returns the text of four charts as a first draft. Each chart has the most important notes, and about as many as its
// difficulty needs. High notes are on the right keys, low notes on the left, and long notes are held. The build accepts
// these charts, but the author still has to add ideas, chords, paths and speeds.
std::string DraftCharts(const Score& score);

} // namespace Compose
