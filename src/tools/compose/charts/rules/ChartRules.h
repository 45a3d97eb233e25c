#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// Returns the reasons why the build refuses a song's charts, each with file and line. Empty when all charts can be
// played.
Words BreachesOf(const SongCharts& charts);

} // namespace Compose
