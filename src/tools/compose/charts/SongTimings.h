#pragma once

#include "master/music/MusicMixMaster.h"
#include "shared/objects/ChartData.h"
#include "tools/compose/charts/Chart.h"

// What a live needs to know about the form of a song. A song without a section of energy 3 has no chorus; ChorusesOf()
// then throws, and so does everything that needs the choruses.
namespace Compose {

// A section of energy 3, or several that follow each other. Positions are in beats.
struct Chorus {
    double RunUp; // where the section before the chorus begins
    double From;
    double To;
};

std::vector<Chorus> ChorusesOf(const Song& song);

// Returns the data that all charts of a song share. The fever comes with the last chorus. The audience and its lights
// follow the energy of the sections.
ChartCommonData CommonDataOf(const SongCharts& charts);

// Returns the part of the song that is played for each ChartSectionType. A medley plays its first song from the start
// to the end of the first chorus. Of the songs in the middle, it plays the first chorus and the section before it. It
// plays the last song from the section before the last chorus to the end. The lesson is always played alone, so it only
// has the parts Full and End. Otherwise, DJTIME would mix it in.
std::vector<MusicMixMaster> MixesOf(const SongCharts& charts);
MusicMixMaster MixOf(const SongCharts& charts, const HiddenWindow& window);
// The beats at which the parts for medleys, including hidden mixes, begin or end.
std::set<double> MedleyEdgesOf(const SongCharts& charts);

} // namespace Compose
