#pragma once

#include "core/Bytes.h"
#include "shared/objects/ChartData.h"
#include "tools/compose/charts/Chart.h"

namespace Compose {

// Converts a chart into the record that a live loads. Its notes are in the order of time, and each note of a held
// gesture names the next one.
Shared::Objects::ChartData ToChartData(const Song& song, const Chart& chart);

// Returns the files with everything that a live needs of a song besides its sound: the charts, the data that they
// share, and the song's rows in the tables of charts, mixes and note counts. The keys are paths below a folder that the
// packer reads.
std::map<std::string, Bytes> MakeChartFiles(const SongCharts& charts);

} // namespace Compose
