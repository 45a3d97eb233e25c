#include "features/profile/figures/UserRatingModel.h"

#include "master/music/MusicMaster.h"
#include "shared/logic/LiveCalculator.h"

using Shared::Logic::LiveCalculator;

std::vector<UserRatingModel> UserRatingModel::ListOf(const ClearInfoMap& clearInfos)
{
    std::vector<UserRatingModel> charts;
    for (const auto& [chartId, info] : clearInfos) {
        const ChartMaster* chart = ChartMaster::GetOrDefault(chartId);
        if (chart && !chart->Music()->IsLesson() && info->SoloScore > 0
            && info->ClearRank > Shared::Objects::ClearRank::NotClear)
            charts.push_back({chart, info->SoloScore, LiveCalculator::CalcMusicHighScoreRating(info->SoloScore)});
    }
    std::ranges::stable_sort(charts, std::greater(), &UserRatingModel::SoloScore);

    std::vector<UserRatingModel> songs;
    std::set<int> listed;
    for (const UserRatingModel& model : charts) {
        if (std::ssize(songs) < LiveCalculator::UserRatingSampleNumber
            && listed.insert(model.Chart->MusicPrimaryKey).second)
            songs.push_back(model);
    }
    return songs;
}
