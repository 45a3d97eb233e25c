#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// Draws a chart as SVG, in columns of eight bars. Time runs upwards, because the notes move down in a live.
std::string PictureOf(const SongCharts& charts, const Chart& chart);

} // namespace Compose
