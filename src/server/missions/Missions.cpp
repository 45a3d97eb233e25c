#include "server/missions/Missions.h"

#include "master/music/MusicMaster.h"
#include "master/system/GameDay.h"
#include "server/calls/Call.h"
#include "server/missions/Achievements.h"
#include "server/missions/GroupProgress.h"
#include "server/players/Passes.h"
#include "shared/extensions/DateTimeExtensions.h"

namespace Server {

using namespace Shared::Services;

int ChallengeMusicId(Date now)
{
    const Date monday = Shared::Extensions::DateTimeExtensions::StartOfWeek(StartOfGameDay(now), DayOfWeek::Monday);
    // Only songs that are available for the whole week can be chosen. Otherwise the choice could change during the
    // week. 7 days would be too few, because `monday` is at 00:00, but the week only ends at 06:00 on the next Monday.
    const auto songs = MusicMaster::Where([monday](const MusicMaster* song) {
        return song->Category == MusicCategory::Original && !song->IsLesson() && !song->IsHidden
               && !song->ExcludeChallenge && song->IsValidTerm(monday) && song->IsValidTerm(monday.AddDays(8))
               && !song->HasUnlockInfo();
    });
    const std::int64_t week = monday.Ticks() / (7 * TimeSpan::TicksPerDay);
    return songs.empty() ? 0 : songs[week % songs.size()]->Id;
}

OrderedMap<int, SubscriptionResponse> MissionSubscriptions(Call& call)
{
    OrderedMap<int, SubscriptionResponse> subscriptions;
    for (const MissionGroupMaster* group : MissionGroupMaster::GetList())
        if (const std::optional<Date> end = call.Record<Passes>().EndOf(group->SubscriptionId))
            subscriptions[group->SubscriptionId] = {.ExpireAt = end};
    return subscriptions;
}

int DueGroupCount(Call& call)
{
    const auto groups = GroupProgress::OfOpenGroups(call);
    const auto due = std::ranges::count_if(groups, &GroupProgress::HasDue);
    return static_cast<int>(due) + (Achievements(call).UnpaidCount() > 0 ? 1 : 0);
}

std::optional<HomeMissionData> MissionForHome(Call& call)
{
    const MissionDetailMaster* first = nullptr;
    HomeMissionData shown;
    for (const GroupProgress& group : GroupProgress::OfOpenGroups(call)) {
        for (const MissionDetailMaster* mission : group.PendingMissions()) {
            if (first && mission->HomePriority <= first->HomePriority)
                continue;
            first = mission;
            shown.CurrentValue = group.ValueOf(mission);
        }
    }
    if (!first)
        return std::nullopt;
    shown.MissionId = first->Id;
    shown.SubscriptionStatuses = MissionSubscriptions(call);
    shown.ChallengeMusicId = ChallengeMusicId(call.Now());
    return shown;
}

} // namespace Server
