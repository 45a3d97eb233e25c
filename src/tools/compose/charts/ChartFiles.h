#pragma once

#include "core/Bytes.h"
#include "shared/objects/ChartData.h"
#include "tools/compose/charts/Chart.h"

namespace Compose {

// As the live loads it: notes in the order of time, chains linked forwards.
Shared::Objects::ChartData ToChartData(const Song& song, const Chart& chart);

// All that a live needs of a song besides its sound: the charts, their common data, and the song's rows of the tables
// of charts, mixes and note counts. By their paths below a root that the packer reads.
std::map<std::string, Bytes> MakeChartFiles(const SongCharts& charts);

} // namespace Compose
