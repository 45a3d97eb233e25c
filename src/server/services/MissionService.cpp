#include "server/calls/Routes.h"
#include "server/progress/Progress.h"
#include "shared/api/IMissionService.h"

namespace Server {

using namespace Shared::Services;

namespace {

// These actions happen on the client alone and are reported once, so they are kept for the missions that ask for them.
// Nobody waits for the call: unknown ones are passed over and not refused.
void ProcessMission(Call& call, const std::vector<MissionTarget>& targets)
{
    for (const MissionTarget target : EnumValues<MissionTarget>())
        if (std::ranges::count(targets, target) > 0)
            call.Report(Progress::ActionTaken{target});
}

void CountAction(Call& call, const Progress::ActionTaken& action)
{
    call.Store().Run("INSERT INTO reported_actions VALUES (?1, ?2, 1, ?3) "
                     "ON CONFLICT DO UPDATE SET count = count + 1, last = ?3",
                     {call.UserId(), action.Target, call.Now()});
}

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS reported_actions (user INTEGER, target INTEGER, count INTEGER, "
                  "last INTEGER, PRIMARY KEY (user, target))");
    routes.On(IMissionService::ProcessMissionAsync, ProcessMission);
    routes.OnProgress<Progress::ActionTaken>(CountAction);
});

} // namespace

} // namespace Server
