#pragma once

#include "core/Bytes.h"
#include "shared/objects/ChartData.h"
#include "tools/compose/charts/Chart.h"

namespace Compose {

// Converts a chart into the record that a live loads. Its notes are sorted by time. Each note of a held gesture refers
// to the next note of this gesture.
Shared::Objects::ChartData ToChartData(const Song& song, const Chart& chart);

// Returns all files that a live needs for a song, except the sound: the charts, the data that all charts share, and the
// song's rows in the tables of charts, mixes and note counts. The keys are the paths of these files, in a folder that
// the packer reads.
std::map<std::string, Bytes> MakeChartFiles(const SongCharts& charts);

} // namespace Compose
