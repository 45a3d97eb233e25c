#include "core/RecordTable.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/live/MultiRoomMaster.h"
#include "server/GameServer.h"
#include "server/players/PlayerTexts.h"
#include "server/rooms/Rooms.h"
#include "server/transfer/TransferCodes.h"
#include "shared/api/IMatchingService.h"

namespace Server {

using namespace Shared::Services;

namespace {

// A key has only six digits, so a player who tries too many has to rest, as with the password of a transfer.
struct WrongRoomKeys {
    int Count = 0;
    Date LastAt;

    static const RecordTable<WrongRoomKeys>& Describe()
    {
        static const RecordTable<WrongRoomKeys> table{
            "WrongRoomKeys",
            {0, "Count", &WrongRoomKeys::Count},
            {1, "LastAt", &WrongRoomKeys::LastAt},
        };
        return table;
    }
};

// A deck that is too weak is not refused here: the client tells the player so itself, once it has the answer.
void CheckKindOfRoom(int roomId, int eventId)
{
    const EventMaster* event = EventMaster::GetOrDefault(eventId);
    const MultiRoomMaster* room = MultiRoomMaster::GetOrDefault(roomId);
    Require(room && (eventId == 0 || event), ApiStatusCode::BadRequest);
    // A raid's room is for its boss.
    Require(!room->IsRaidRoom || RaidBossMaster::OfRoom(eventId, roomId), ApiStatusCode::BadRequest);
    Require(EventMasterExtensions::IsPointAggregateTerm(event), ApiStatusCode::TermsNotValid);
}

MatchingResponse Invite(Call& call, Rooms::Door door, std::shared_ptr<Room> room)
{
    // The room server shares the game server's port.
    return {call.From().Host, call.Server().OpenRooms().IssueToken(call.UserId(), door, std::move(room), call.Now())};
}

MatchingResponse PublicMatching(Call& call, int roomId, int eventId)
{
    CheckKindOfRoom(roomId, eventId);
    return Invite(call, Rooms::Door::Public,
                  call.Server().OpenRooms().FindPublic(roomId, eventId, call.UserId(), call.Now()));
}

PrivateRoomResponse CreatePrivateRoom(Call& call, const PrivateRoomRequest& request)
{
    CheckKindOfRoom(request.RoomId, request.EventId);
    CheckPlayerText(request.Comment, CommonValueType::PrivateRoomCommentMaxLength, Blank::Allowed);
    const auto room = call.Server().OpenRooms().OpenPrivate({
        .RoomId = request.RoomId,
        .EventId = request.EventId,
        .Comment = request.Comment,
        .IsFairUse = request.IsFairUse,
    });
    return {room->Info, Invite(call, Rooms::Door::CreatePrivate, room)};
}

// Whether there is a place left is for the hub to say.
PrivateRoomResponse JoinPrivateRoom(Call& call, const std::string& key)
{
    // Who has typed nothing has not guessed.
    Require(!key.empty(), ApiStatusCode::PrivateRoomPasswordIncorrect);

    // A right key does not wipe the count: the guesser could open a room of their own for that.
    auto& wrongKeys = call.Record<WrongRoomKeys>();
    if (!TransferCodes::IsRecent(wrongKeys.LastAt, call.Now()))
        wrongKeys.Count = 0;
    Require(wrongKeys.Count < TransferCodes::AllowedFailures, ApiStatusCode::LimitExceed);

    const auto room = call.Server().OpenRooms().FindPrivate(key, call.Now());
    if (!room) {
        wrongKeys = {wrongKeys.Count + 1, call.Now()};
        call.RefuseKeepingChanges(ApiStatusCode::PrivateRoomPasswordIncorrect);
    }
    return {room->Info, Invite(call, Rooms::Door::JoinPrivate, room)};
}

const Service service([](Routes& routes) {
    routes.On(IMatchingService::PublicMatchingAsync, PublicMatching);
    routes.On(IMatchingService::CreatePrivateRoomAsync, CreatePrivateRoom);
    routes.On(IMatchingService::JoinPrivateRoomAsync, JoinPrivateRoom);
});

} // namespace

} // namespace Server
