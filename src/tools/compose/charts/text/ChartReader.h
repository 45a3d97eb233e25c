#pragma once

#include "tools/compose/charts/Chart.h"
#include "tools/compose/score/Score.h"

// Reads the text of a song's charts. What cannot be understood throws std::runtime_error with file and line; whether
// it can be played is for the rules to say.
namespace Compose {

SongCharts ParseCharts(std::string_view text, const std::string& fileName, const Score& score);
// X.chart, with the X.song beside it.
SongCharts LoadCharts(const std::filesystem::path& file);
// Throws when two of these songs have one number, for the charts of one would replace the other's.
void CheckNumbers(std::span<const std::string> chartFiles);

} // namespace Compose
