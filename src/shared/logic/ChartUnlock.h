#pragma once

struct ChartMaster;

namespace Shared::Logic {

// Whether the player may play the chart. Only Expert charts can be locked. The player unlocks one by clearing the Hard
// chart of the same song, or any chart of the same or a higher level.
bool IsChartUnlocked(const ChartMaster* chart);

} // namespace Shared::Logic
