// The calls with which members join a room, wait in it, and leave it.

#include "server/rooms/RoomMembership.h"

#include "master/profile/ProfileMasters.h"
#include "server/GameServer.h"
#include "server/rooms/HubConnection.h"
#include "server/rooms/RoomPhases.h"
#include "server/rooms/RoomResidents.h"
#include "server/rooms/RoomUsers.h"
#include "shared/Player.h"
#include "shared/streaminghub/IMultiLiveHub.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;
using namespace Shared::StreamingHub;

namespace {

// A member who leaves while the room waits for players, or after the live, frees the place. In the phases between, the
// place stays taken, but the other members no longer wait for this member's answers.
void Leave(Call& call, const HubConnection& connection)
{
    const auto room = call.Server().OpenRooms().RoomOf(connection);
    if (!room)
        return;
    RestoreOnFailure(call, room);
    const bool isBetweenLives = room->Phase == RoomPhase::Waiting || room->Phase == RoomPhase::Over;
    Room::Member& member = *room->Find(connection.UserId.value());
    if (isBetweenLives) {
        room->KeepScoreOf(member);
        std::erase_if(room->Members, [&](const Room::Member& one) { return one.Connection.get() == &connection; });
    } else {
        member.Connection = nullptr;
        member.User.IsPlaying = false;
    }
    room->Push(MultiLivePushes::OnLeave, connection.UserId.value());
    GoOnAfterLeaving(call, room);
}

// Refuses the call when the token does not let its owner into the room now. In any case, the token becomes invalid.
Rooms::Ticket RedeemToken(Call& call, Rooms::JoinMethod method, const std::string& key, const Bytes& token)
{
    const auto ticket = call.Server().OpenRooms().Redeem(token, call.Now());
    Require(ticket && ticket->Method == method, ApiStatusCode::PrivateRoomCannotJoin);
    const Room& room = *ticket->RoomToJoin;
    Require(method == Rooms::JoinMethod::Public || room.Info.Key == key, ApiStatusCode::PrivateRoomPasswordIncorrect);

    Require(room.Phase == RoomPhase::Waiting, ApiStatusCode::PrivateRoomCannotJoin, "The room has begun to play");
    const std::size_t others = std::ranges::count_if(
        room.Members, [&](const Room::Member& member) { return member.User.Id != ticket->UserId; });
    Require(others < Room::Places, ApiStatusCode::PrivateRoomCannotJoin, "The room is full");
    // Nobody can join an empty private room. The player who has created the room enters it with CreatePrivate.
    Require(method != Rooms::JoinMethod::JoinPrivate || !room.Members.empty(), ApiStatusCode::PrivateRoomCannotJoin,
            "Nobody is in the room");
    return *ticket;
}

// Makes the user a member of the room, and reports this only to the other members. If the user is already a member, the
// new connection replaces the old one.
void AddMember(Room& room, RoomUser user, std::shared_ptr<HubConnection> connection)
{
    if (Room::Member* place = room.Find(user.Id)) {
        user.JoinAt = place->User.JoinAt;
        place->Connection = nullptr;
        room.KeepScoreOf(*place);
        room.Push(MultiLivePushes::OnJoin, user);
        *place = {user, connection};
    } else {
        room.Push(MultiLivePushes::OnJoin, user);
        room.Members.push_back({user, connection});
    }
}

RoomUsers Join(Call& call, Rooms::JoinMethod method, const std::string& key, const Bytes& token)
{
    const auto connection = call.From().Connection;
    Require(!connection->UserId, ApiStatusCode::BadRequest, "This stream has already joined a room");
    const Rooms::Ticket ticket = RedeemToken(call, method, key, token);
    const std::shared_ptr<Room> room = ticket.RoomToJoin;
    call.ActAs(ticket.UserId);
    Require(HasEnoughPower(room->Info), ApiStatusCode::ConditionNotSatisfied);
    const RoomUser user = DescribeCaller(call);

    // The player may still be in another room, with an old stream whose loss the server has not noticed. When the last
    // player leaves a room, all empty rooms are closed, and the new room is empty until the player has joined it. So
    // the player joins first, and leaves the other room afterwards.
    const auto former = call.Server().OpenRooms().ConnectionOf(user.Id);
    connection->UserId = user.Id;
    AddMember(*room, user, connection);
    RemoveFromRoom(call, former);
    WaitForMembers(call, room);
    return room->Users();
}

RoomUsers JoinPublicRoom(Call& call, const Bytes& token)
{
    return Join(call, Rooms::JoinMethod::Public, "", token);
}

RoomUsers CreatePrivateRoom(Call& call, const std::string& key, const Bytes& token)
{
    return Join(call, Rooms::JoinMethod::CreatePrivate, key, token);
}

RoomUsers JoinPrivateRoom(Call& call, const std::string& key, const Bytes& token)
{
    return Join(call, Rooms::JoinMethod::JoinPrivate, key, token);
}

// The sender gets the stamp back too, because a client shows its own stamps in the same way as those of others.
void SendStamp(Call& call, int stampId)
{
    constexpr float UntilOneAnswers = 1;
    const auto room = RoomOfCaller(call);
    Require(std::ranges::count(Player::GetStamps(), stampId, &StampMaster::Id) > 0, ApiStatusCode::BadRequest);
    room->Push(MultiLivePushes::OnReceiveStamp, call.UserId(), stampId);
    LetAResidentSendStamp(call, room, &RoomHabits::Answer, UntilOneAnswers);
}

// The caller comes back from the results of a live, to play the next one in the same room.
RoomUsers ReJoinPrivateRoom(Call& call)
{
    const auto room = RoomOfCaller(call);
    Room::Member& member = *room->Find(call.UserId());
    Require(room->IsPrivate() && (room->Phase == RoomPhase::Waiting || member.Live.HasFinished),
            ApiStatusCode::PrivateRoomCannotJoin);
    member.User.IsPlaying = false;
    room->Push(MultiLivePushes::OnJoin, member.User);
    WaitForMembers(call, room);
    return room->Users();
}

// Returns the caller's room, for calls that only the room's owner may make. Refuses the call if the caller is not the
// owner, if a member has not come back from the last live, or if the room is open to strangers.
std::shared_ptr<Room> RoomToDecideOn(Call& call)
{
    const auto room = RoomOfCaller(call, RoomPhase::Waiting);
    Require(!room->TakesStrangers() && room->Owner().User.Id == call.UserId() && !room->IsAnybodyPlaying(),
            ApiStatusCode::ConditionNotSatisfied);
    return room;
}

void OpenToPublic(Call& call)
{
    const auto room = RoomToDecideOn(call);
    Require(!room->Info.IsFairUse, ApiStatusCode::PrivateRoomCannotOpen);
    room->Info.IsOpened = true;
    room->Push(MultiLivePushes::OnPrivateRoomOpened);
    WaitForMembers(call, room);
}

void StartWithResidents(Call& call)
{
    constexpr float UntilSongsAreShown = 4;
    const auto room = RoomToDecideOn(call);
    Require(room->Members.size() > 1, ApiStatusCode::ConditionNotSatisfied);
    // Players who have a token but have not joined yet lose their places to residents, because they might never come.
    call.Server().OpenRooms().RevokeTokens(*room);
    FillWithResidents(call, *room);
    BeginMusic(call, room);
    LetAResidentSendStamp(call, room, &RoomHabits::Greeting, UntilSongsAreShown);
}

// The server does not know yet to whom a new connection belongs. So anyone may call the three methods that take a join
// token, and the token tells who the player is.
const Service service([](Routes& routes) {
    routes.On(IMultiLiveHub::JoinPublicRoomAsync, JoinPublicRoom, Access::Anyone);
    routes.On(IMultiLiveHub::CreatePrivateRoomAsync, CreatePrivateRoom, Access::Anyone);
    routes.On(IMultiLiveHub::JoinPrivateRoomAsync, JoinPrivateRoom, Access::Anyone);
    routes.On(IMultiLiveHub::ReJoinPrivateRoomAsync, ReJoinPrivateRoom);
    routes.On(IMultiLiveHub::OpenPrivateRoomToPublicAsync, OpenToPublic);
    routes.On(IMultiLiveHub::SendStartMultiPlayAsync, StartWithResidents);
    routes.On(IMultiLiveHub::SendStampAsync, SendStamp);
    routes.OnDisconnect([](Call& call) { Leave(call, *call.From().Connection); });
});

} // namespace

void RemoveFromRoom(Call& call, std::shared_ptr<HubConnection> stream)
{
    if (!stream)
        return;
    Leave(call, *stream);
    call.Later(0, [stream](Call&) {
        stream->Close("the player has joined again, or has moved the account to another device");
    });
}

} // namespace Server
