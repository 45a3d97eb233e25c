#include "features/music/RandomSongs.h"

#include "core/Random.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"

std::vector<int> RandomSongs(std::size_t count)
{
    std::vector<const ChartMaster*> charts = ChartMaster::Where([](const ChartMaster* chart) {
        const MusicMaster* music = chart->Music();
        return !music->IsLesson() && !music->IsHidden && music->IsValidTerm();
    });
    Random::Shared().Shuffle(charts);
    charts.resize(std::min(charts.size(), count));
    std::vector<int> musicIds;
    for (const ChartMaster* chart : charts)
        musicIds.push_back(chart->MusicPrimaryKey);
    return musicIds;
}
