#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// What the build refuses in a song's charts, each with file and line. Empty when they can be played.
Words BreachesOf(const SongCharts& charts);

} // namespace Compose
