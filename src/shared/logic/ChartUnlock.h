#pragma once

struct ChartMaster;

namespace Shared::Logic {

// Whether the player may play the chart. Only Expert charts can be locked. The player unlocks an Expert chart by
// clearing the Hard chart of the same song, or any chart whose level is at least as high.
bool IsChartUnlocked(const ChartMaster* chart);

} // namespace Shared::Logic
