#pragma once

#include "master/music/MusicMixMaster.h"
#include "shared/objects/ChartData.h"
#include "tools/compose/charts/Chart.h"

// Calculates what a live needs to know about a song, from the sections of the song. A song needs a chorus, which is a
// section of energy 3. Otherwise, ChorusesOf() throws, and so do all functions that use it.
namespace Compose {

// A section of energy 3, or several that follow each other. Positions are in beats.
struct Chorus {
    double RunUp; // the start of the section before the chorus
    double From;
    double To;
};

std::vector<Chorus> ChorusesOf(const Song& song);

// Returns the data that all charts of a song share. The fever begins with the last chorus. The movement and the lights
// of the audience depend on the energy of the sections.
ChartCommonData CommonDataOf(const SongCharts& charts);

// Returns the part of the song that is played for each ChartSectionType:
// - Full: the whole song
// - Begin, for the first song of a medley: from the start to the end of the first chorus
// - Middle and DJSimulator: the first chorus and the section before it
// - End, for the last song of a medley: from the section before the last chorus to the end
//
// The song of the lesson only gets the parts Full and End. If it had the parts Middle or DJSimulator, the DJ simulator
// would play it too.
std::vector<MusicMixMaster> MixesOf(const SongCharts& charts);
MusicMixMaster MixOf(const SongCharts& charts, const HiddenWindow& window);
// The beats at which a part for medleys begins or ends. This includes the parts for hidden mixes.
std::set<double> MedleyEdgesOf(const SongCharts& charts);

} // namespace Compose
