#pragma once

#include "tools/compose/score/Score.h"

namespace Compose {

// The text of four charts to start from: the weightiest notes that each difficulty has room for, higher ones further
// right, long ones held. The build accepts them, but ideas, chords, paths and speeds are left to the author.
std::string DraftCharts(const Score& score);

} // namespace Compose
