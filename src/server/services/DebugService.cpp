#include "server/GameServer.h"
#include "shared/api/IDebugService.h"

namespace Server {

using namespace Shared::Services;

namespace {

void RequireDeveloper(Call& call)
{
    Require(call.Server().Settings().Developer, ApiStatusCode::UserAccessDisabled);
}

// This server bans nobody, so there is never a ban to lift.
void ReleaseBan(Call& call, const std::string&)
{
    RequireDeveloper(call);
}

void UpdateTimeShift(Call& call, Date now)
{
    RequireDeveloper(call);
    call.Server().Clock().SetDate(now);
}

const Service service([](Routes& routes) {
    routes.On(IDebugService::ReleaseBanAsync, ReleaseBan);
    routes.On(IDebugService::UpdateTimeShiftAsync, UpdateTimeShift);
});

} // namespace

} // namespace Server
