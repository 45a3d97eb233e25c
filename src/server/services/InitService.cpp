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
        // Keeps the client from asking for a review or a survey. This server has neither a store nor a survey to send
        // players to.
        .IsAppleReview = true,
    };
}

const Service service([](Routes& routes) { routes.On(IInitService::InitializeAsync, Initialize, Access::Anyone); });

} // namespace

} // namespace Server
