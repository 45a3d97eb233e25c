#pragma once

#include "master/music/MusicMixMaster.h"
#include "shared/objects/ChartData.h"
#include "tools/compose/charts/Chart.h"

// What the form of a song means for a live. All throw when no section has energy 3.
namespace Compose {

// Sections of energy 3 that follow each other. In beats.
struct Chorus {
    double RunUp; // where the section before them begins
    double From;
    double To;
};

std::vector<Chorus> ChorusesOf(const Song& song);

// The fever comes with the last chorus; audience and lights follow the energy of the sections.
ChartCommonData CommonDataOf(const SongCharts& charts);

// The stretches for each kind of section. A medley begins with a song from its start through its first chorus, goes on
// with the run-up to that chorus, and ends with the last run-up and all that follows.
std::vector<MusicMixMaster> MixesOf(const SongCharts& charts);
MusicMixMaster MixOf(const SongCharts& charts, const HiddenWindow& window);
// The beats at which these stretches begin or end.
std::set<double> MedleyEdgesOf(const SongCharts& charts);

} // namespace Compose
