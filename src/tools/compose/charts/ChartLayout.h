#pragma once

#include "shared/objects/ChartData.h"
#include "tools/compose/charts/Onsets.h"

namespace Compose {

// Gives onsets their lanes and kinds. The five keys follow the tune: higher is further right, and the same pitch is the
// same lane. Drums take turns between the hands, scratches between the turntables. Long notes are held, or followed
// with the slider where the song is at its height. Nothing begins before the note before it has ended.
Shared::Objects::ChartData LayOutChart(const Song& song, const std::vector<Onset>& onsets, int level);

} // namespace Compose
