#include "features/music/select/OfferedCharts.h"

#include "master/RowsBy.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"

#include <unordered_set>

// Returns an empty chart for a song without charts. It is never destroyed, because models keep a pointer to it, as to
// any row of the chart table.
static const ChartMaster* EmptyChartOf(const MusicMaster* music)
{
    static std::map<const MusicMaster*, ChartMaster> charts;
    ChartMaster& chart = charts[music];
    chart.MusicPrimaryKey = music->Id;
    return &chart;
}

std::vector<ChartItem> OfferedCharts(const MusicOffer& offer)
{
    const bool isDJSimulator = offer.Mode == MusicSelectMode::DJSimulator;
    const auto isOffered = [&offer](const MusicMaster* music) {
        return music->IsValidTerm() && !music->IsHidden && (music->CanFairUse || !offer.IsForceFairUseOnly)
               && (offer.ShowLesson || !music->IsLesson());
    };

    std::unordered_set<int> playableIds;
    std::vector<const MusicMaster*> withoutCharts;
    for (const MusicMaster* music : MusicMaster::Where(isOffered)) {
        if (music->IsValid(isDJSimulator ? ChartSectionType::DJSimulator : ChartSectionType::Middle))
            playableIds.insert(music->Id);
        else if (isDJSimulator && RowsBy<ChartMaster, &ChartMaster::MusicPrimaryKey>(music->Id).empty())
            withoutCharts.push_back(music);
    }

    std::vector<ChartItem> items;
    for (const ChartMaster* chart : ChartMaster::GetList()) {
        if (playableIds.contains(chart->MusicPrimaryKey) && chart->IsValid())
            items.push_back(std::make_shared<ChartModel>(chart, Player::FindClearInfo(chart->Id)));
    }
    for (const MusicMaster* music : withoutCharts)
        items.push_back(std::make_shared<ChartModel>(EmptyChartOf(music)));
    return items;
}
