// Coming into a room, waiting there, and leaving it.

#include "master/cards/CardMaster.h"
#include "master/events/EventMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "master/profile/ProfileMasters.h"
#include "server/GameServer.h"
#include "server/players/Profiles.h"
#include "server/rooms/HubConnection.h"
#include "shared/Player.h"
#include "shared/streaminghub/IMultiLiveHub.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;
using namespace Shared::StreamingHub;

namespace {

bool HasEnoughPower(const PrivateRoomInfo& info)
{
    const MultiRoomMaster* kind = MultiRoomMaster::Get(info.RoomId);
    const EventMaster* event = kind->Type == LiveType::SingleBattle ? EventMaster::GetOrDefault(info.EventId) : nullptr;
    return kind->CanJoin(Player::Data->MainDeck().GetParameterDetail(*Player::Data, event).Total);
}

RoomUser DescribeCaller(Call& call)
{
    const auto profile = PublicProfile(call, call.UserId());
    const auto card = profile->ProfileCard ? profile->ProfileCard : Player::Data->MainDeckMainCards().at(0);
    const int* clothes = Player::Data->CharacterClothes.Find(card->Master()->CharacterPrimaryKey);
    return {
        .Id = profile->Id,
        .Name = profile->Nickname,
        .Card = card,
        .Honors = profile->Honors,
        .JoinAt = call.Now(),
        .ClothesCardId = clothes ? *clothes : 0,
    };
}

void Leave(Rooms& rooms, const HubConnection& connection)
{
    const auto room = rooms.RoomOf(connection);
    if (!room)
        return;
    std::erase_if(room->Members, [&](const Room::Member& member) { return member.Connection.get() == &connection; });
    for (const Room::Member& member : room->Members)
        member.Connection->Push(MultiLivePushes::OnLeave, connection.UserId.value());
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

    RoomUsers users;
    for (const Room::Member& member : room.Members) {
        member.Connection->Push(MultiLivePushes::OnJoin, user);
        users.push_back(member.User);
    }
    users.push_back(user);
    connection->UserId = user.Id;
    room.Members.push_back({user, connection});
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
    for (const Room::Member& member : room->Members)
        member.Connection->Push(MultiLivePushes::OnReceiveStamp, call.UserId(), stampId);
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
