// Coming into a room, waiting there, and leaving it.

#include "master/profile/ProfileMasters.h"
#include "server/GameServer.h"
#include "server/rooms/HubConnection.h"
#include "server/rooms/RoomUsers.h"
#include "shared/Player.h"
#include "shared/streaminghub/IMultiLiveHub.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;
using namespace Shared::StreamingHub;

namespace {

// How long a public room waits for people before the residents come.
constexpr double SecondsBeforeResidents = 10;

void Leave(Rooms& rooms, const HubConnection& connection)
{
    const auto room = rooms.RoomOf(connection);
    if (!room)
        return;
    std::erase_if(room->Members, [&](const Room::Member& member) { return member.Connection.get() == &connection; });
    room->Push(MultiLivePushes::OnLeave, connection.UserId.value());
    // Residents do not stay among themselves.
    if (std::ranges::none_of(room->Members, [](const Room::Member& member) { return member.Connection != nullptr; }))
        room->Members.clear();
}

RoomUsers Join(Call& call, Rooms::Door door, const std::string& key, const Bytes& token)
{
    Rooms& rooms = call.Server().OpenRooms();
    const auto connection = call.From().Connection;
    Require(!connection->UserId, ApiStatusCode::BadRequest, "A stream joins one room");

    const auto ticket = rooms.Redeem(token, call.Now());
    Require(ticket && ticket->Through == door, ApiStatusCode::PrivateRoomCannotJoin);
    Room& room = *ticket->Into;
    Require(room.Info.Key == key, ApiStatusCode::PrivateRoomPasswordIncorrect);

    // A private room is its creator's, who comes first.
    const std::size_t others = std::ranges::count_if(
        room.Members, [&](const Room::Member& member) { return member.User.Id != ticket->UserId; });
    Require(others < Room::Places && (door != Rooms::Door::JoinPrivate || !room.Members.empty()),
            ApiStatusCode::PrivateRoomCannotJoin);

    call.ActAs(ticket->UserId);
    Require(HasEnoughPower(room.Info), ApiStatusCode::ConditionNotSatisfied);
    const RoomUser user = DescribeCaller(call);

    // The player's former stream may be dead without our knowing.
    if (const auto former = rooms.ConnectionOf(user.Id)) {
        Leave(rooms, *former);
        call.Later(0, [former](Call&) { former->Close(); });
    }

    room.Push(MultiLivePushes::OnJoin, user);
    connection->UserId = user.Id;
    room.Members.push_back({user, connection});
    if (door == Rooms::Door::Public) {
        call.Later(SecondsBeforeResidents, [connection](Call& later) {
            if (const auto waiting = later.Server().OpenRooms().RoomOf(*connection))
                FillWithResidents(later, *waiting);
        });
    }

    RoomUsers users;
    for (const Room::Member& member : room.Members)
        users.push_back(member.User);
    return users;
}

RoomUsers JoinPublicRoom(Call& call, const Bytes& token)
{
    return Join(call, Rooms::Door::Public, "", token);
}

RoomUsers CreatePrivateRoom(Call& call, const std::string& key, const Bytes& token)
{
    return Join(call, Rooms::Door::CreatePrivate, key, token);
}

RoomUsers JoinPrivateRoom(Call& call, const std::string& key, const Bytes& token)
{
    return Join(call, Rooms::Door::JoinPrivate, key, token);
}

// The sender gets it back too: a client shows its own stamp as it shows the others'.
void SendStamp(Call& call, int stampId)
{
    const auto room = call.Server().OpenRooms().RoomOf(*call.From().Connection);
    Require(room && std::ranges::count(Player::GetStamps(), stampId, &StampMaster::Id) > 0, ApiStatusCode::BadRequest);
    room->Push(MultiLivePushes::OnReceiveStamp, call.UserId(), stampId);
}

// A stream has no session: its token says who is joining.
const Service service([](Routes& routes) {
    routes.On(IMultiLiveHub::JoinPublicRoomAsync, JoinPublicRoom, Access::Anyone);
    routes.On(IMultiLiveHub::CreatePrivateRoomAsync, CreatePrivateRoom, Access::Anyone);
    routes.On(IMultiLiveHub::JoinPrivateRoomAsync, JoinPrivateRoom, Access::Anyone);
    routes.On(IMultiLiveHub::SendStampAsync, SendStamp);
    routes.OnDisconnect([](Call& call) { Leave(call.Server().OpenRooms(), *call.From().Connection); });
});

} // namespace

} // namespace Server
