#include "shared/logic/ChartUnlock.h"

#include "master/music/ChartMaster.h"
#include "shared/Player.h"

namespace Shared::Logic {

bool IsChartUnlocked(const ChartMaster* chart)
{
    if (chart->Difficulty != ChartDifficulty::Expert)
        return true;
    return std::ranges::any_of(Player::Data->ChartClearInfos, [chart](const auto& entry) {
        const auto& [chartId, results] = entry;
        const ChartMaster* played = ChartMaster::GetOrDefault(chartId);
        if (!played || results->ClearRank == Objects::ClearRank::NotClear)
            return false;
        return played->Level >= chart->Level
               || (played->MusicPrimaryKey == chart->MusicPrimaryKey && played->Difficulty == ChartDifficulty::Hard);
    });
}

} // namespace Shared::Logic
