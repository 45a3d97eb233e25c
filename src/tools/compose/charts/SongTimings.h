#pragma once

#include "master/music/MusicMixMaster.h"
#include "shared/objects/ChartData.h"
#include "tools/compose/score/Song.h"

// What the form of a song means for a live. Both throw when no section has energy 3.
namespace Compose {

// The fever comes with the first height after the middle; audience and lights follow the energy of the sections.
ChartCommonData CommonDataOf(const Song& song);

// The stretches for each kind of section. A medley begins with a song from its start through its first height, goes on
// with the run-up to that height, and ends with the last run-up and all that follows.
std::vector<MusicMixMaster> MixesOf(const Song& song, int musicId);

} // namespace Compose
