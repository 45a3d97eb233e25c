#include "server/GameServer.h"
#include "server/calls/Routes.h"
#include "server/rooms/Rooms.h"
#include "shared/streaminghub/IMultiLiveHub.h"

namespace Server {

namespace {

// Clients ping each second from the moment they connect, before they have joined a room.
void Ping(Call& call)
{
    const auto& connection = *call.From().Connection;
    if (const auto room = call.Server().OpenRooms().RoomOf(connection)) {
        Room::Part& live = room->Find(connection.UserId.value())->Live;
        live.IsHeardOf = live.PlayId != 0;
    }
}

const Service service([](Routes& routes) {
    routes.On(Shared::StreamingHub::IMultiLiveHub::PingAsync, Ping, Access::Anyone);
});

} // namespace

} // namespace Server
