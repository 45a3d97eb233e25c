#pragma once

#include "tools/compose/charts/rules/Breaches.h"

namespace Compose {

// What the build refuses in a song's charts, each with file and line. Empty when they can be played.
Words BreachesOf(const SongCharts& charts);

// The beats at which a voice starts a note that can be heard.
std::set<double> HeardBeatsOf(const Song& song);
// Whether the strokes come no quicker than the difficulty allows: its smallest gap, its peak and its longest run.
void CheckPace(const Chart& chart, Breaches& breaches);

} // namespace Compose
