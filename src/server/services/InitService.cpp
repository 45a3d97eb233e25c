#include "server/GameServer.h"
#include "server/transport/FileListener.h"
#include "shared/api/IInitService.h"

namespace Server {

using namespace Shared::Services;

namespace {

InitializeResponse Initialize(Call& call, const DeviceRequest&)
{
    return {
        // Init, game and room server share one port.
        .MainServerBaseUrl = call.From().Host,
        .ResourceBaseUrl = call.Server().Settings().WebAddress + std::string(FileSite::ResourcesPath),
        // There is neither a store nor a survey, so nobody is asked whether the game is fun.
        .IsAppleReview = true,
    };
}

const Service service([](Routes& routes) { routes.On(IInitService::InitializeAsync, Initialize, Access::Anyone); });

} // namespace

} // namespace Server
