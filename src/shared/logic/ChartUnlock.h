#pragma once

struct ChartMaster;

namespace Shared::Logic {

// Whether the player may play the chart. Only Expert charts can be locked. To unlock an Expert chart, the player must
// clear the Hard chart of the same song, or any chart with at least the level of the Expert chart.
bool IsChartUnlocked(const ChartMaster* chart);

} // namespace Shared::Logic
