#pragma once

struct ChartMaster;

namespace Shared::Logic {

// Whether the player may choose the chart. Only Expert charts are ever locked: each opens with a clear of its song's
// Hard chart, or of any chart of at least its level.
bool IsChartUnlocked(const ChartMaster* chart);

} // namespace Shared::Logic
