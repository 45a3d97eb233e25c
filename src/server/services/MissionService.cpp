#include "server/calls/Routes.h"
#include "server/missions/Achievements.h"
#include "server/missions/GroupProgress.h"
#include "server/missions/Missions.h"
#include "server/players/Ledger.h"
#include "server/progress/Progress.h"
#include "shared/api/IMissionService.h"

namespace Server {

using namespace Shared::Services;

namespace {

MissionStatusResponse GetMissionStatus(Call& call)
{
    MissionStatusResponse reply;
    reply.MissionStatuses[0] = Achievements(call).Status();
    for (const GroupProgress& group : GroupProgress::OfOpenGroups(call))
        reply.MissionStatuses[group.Master()->Id] = group.Status();
    return reply;
}

MissionReceiveResponse ReceiveRewardAndGetMissionDetails(Call& call, MissionCategory category)
{
    Require(IsDefined(category), ApiStatusCode::BadRequest);
    MissionReceiveResponse reply;
    Ledger ledger(call);
    for (GroupProgress& group : GroupProgress::OfOpenGroups(call))
        if (group.Master()->Category == category)
            reply.Groups[group.Master()->Id] = group.Receive(ledger);
    reply.Inventory = ledger.Changes();
    reply.SubscriptionStatuses = MissionSubscriptions(call);
    reply.ChallengeMusicId = ChallengeMusicId(call.Now());
    return reply;
}

// Counts for the missions what the player does on the client alone, such as changing a setting. Unknown actions are
// ignored.
void ProcessMission(Call& call, const std::vector<MissionTarget>& targets)
{
    for (const MissionTarget target : EnumValues<MissionTarget>())
        if (std::ranges::count(targets, target) > 0)
            call.Report(Progress::ActionTaken{target});
}

const Service service([](Routes& routes) {
    routes.On(IMissionService::GetMissionStatusAsync, GetMissionStatus);
    routes.On(IMissionService::ReceiveRewardAndGetMissionDetailsAsync, ReceiveRewardAndGetMissionDetails);
    routes.On(IMissionService::ReceiveRewardAndGetAchievementsAsync,
              [](Call& call) { return Achievements(call).Receive(); });
    routes.On(IMissionService::ProcessMissionAsync, ProcessMission);
});

} // namespace

} // namespace Server
