#include "server/lives/SongsOf.h"

#include "master/music/ChartMaster.h"

std::vector<int> Server::SongsOf(const std::vector<int>& chartIds)
{
    std::vector<int> musicIds;
    for (const int chartId : chartIds) {
        const ChartMaster* chart = ChartMaster::GetOrDefault(chartId);
        musicIds.push_back(chart ? chart->MusicPrimaryKey : 0);
    }
    return musicIds;
}
