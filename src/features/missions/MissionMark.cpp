#include "features/missions/MissionMark.h"

#include "app/header/MenuButtonModule.h"
#include "app/home/HomeNews.h"
#include "framework/PerLogin.h"
#include "shared/services/HomeRecords.h"
#include "shared/services/MissionRecords.h"

#include <set>

using namespace Shared::Services;

namespace {

// The missions and achievements that have been cleared since the server last counted the waiting rewards. The server's
// count does not include their rewards.
PerLogin<std::set<int>> clearedMissions;
PerLogin<std::set<int>> clearedAchievements;

void BeginAnew()
{
    clearedMissions->clear();
    clearedAchievements->clear();
}

const HomeNews countOfHome(HomeOrder::Silent, [](const HomeDataResponse&, HomeNews::Notices&) { BeginAnew(); });

void TakeOff(const std::vector<int>& paidIds, const std::set<int>& clearedSince)
{
    if (std::ranges::any_of(paidIds, [&](int id) { return !clearedSince.contains(id); }))
        MenuButtonModule::CountDown(HomeNotificationType::Mission);
}

} // namespace

void MissionMark::Recount(const MissionStatusResponse& overview)
{
    BeginAnew();
    const auto waiting =
        std::ranges::count_if(overview.MissionStatuses, [](const auto& group) { return group.second.RewardBadge; });
    MenuButtonModule::UpdateNotification(HomeNotificationType::Mission, static_cast<int>(waiting));
}

void MissionMark::NoteCleared(const std::vector<int>& missionIds, const std::vector<int>& achievementIds)
{
    clearedMissions->insert(missionIds.begin(), missionIds.end());
    clearedAchievements->insert(achievementIds.begin(), achievementIds.end());
}

void MissionMark::TakeOffMissions(const std::vector<int>& paidIds)
{
    TakeOff(paidIds, *clearedMissions);
}

void MissionMark::TakeOffAchievements(const std::vector<int>& paidIds)
{
    TakeOff(paidIds, *clearedAchievements);
}
