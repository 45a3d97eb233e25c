#pragma once

#include "tools/compose/charts/Chart.h"
#include "tools/compose/score/Score.h"

// Reads the text of a song's charts. Throws std::runtime_error, with the file and usually the line, when the text
// has a syntax error. Whether the charts can be played is checked later, by BreachesOf().
namespace Compose {

SongCharts ParseCharts(std::string_view text, const std::string& fileName, const Score& score);
// Loads a file X.chart. The score X.song must be in the same folder.
SongCharts LoadCharts(const std::filesystem::path& file);
// Throws when two songs have the same music id, because the charts of one song would then replace those of the other.
// `chartFiles` are the songs' files X.chart. The ids are in the files X.song beside them.
void CheckNumbers(std::span<const std::string> chartFiles);

} // namespace Compose
