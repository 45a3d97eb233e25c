#include "server/calls/Routes.h"
#include "shared/streaminghub/IMultiLiveHub.h"

namespace Server {

namespace {

// Clients ping from the moment they connect, before they have joined a room.
const Service service([](Routes& routes) {
    routes.On(Shared::StreamingHub::IMultiLiveHub::PingAsync, [](Call&) {}, Access::Anyone);
});

} // namespace

} // namespace Server
