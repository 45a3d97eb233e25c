#pragma once

#include "core/Bytes.h"
#include "tools/compose/score/Score.h"

namespace Compose {

// All that a live needs of a song besides its sound: the charts, their common data, and the song's rows of
// MusicMixMaster and ChartNoteCountMaster. By their paths below a root that the packer reads.
std::map<std::string, Bytes> MakeChartFiles(const Score& score);

} // namespace Compose
