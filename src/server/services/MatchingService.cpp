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

// How often the player has typed a wrong room key, and when last. A key has only six digits, so after too many wrong
// ones the player must wait, as with the password of an account transfer.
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

// Refuses the call if there is no such room or event, or if the event is over. A deck that is too weak is not refused
// here, because the client notices this after the reply, and tells the player.
void CheckKindOfRoom(int roomId, int eventId)
{
    const EventMaster* event = EventMaster::GetOrDefault(eventId);
    const MultiRoomMaster* room = MultiRoomMaster::GetOrDefault(roomId);
    Require(room && (eventId == 0 || event), ApiStatusCode::BadRequest);
    Require(!room->IsRaidRoom || RaidBossMaster::OfRoom(eventId, roomId), ApiStatusCode::BadRequest);
    Require(EventMasterExtensions::IsPointAggregateTerm(event), ApiStatusCode::TermsNotValid);
}

MatchingResponse Invite(Call& call, Rooms::JoinMethod method, std::shared_ptr<Room> room)
{
    // Rooms are served at the same host and port as all other calls. So the client gets back the address to which it
    // has sent this call.
    return {call.From().Host, call.Server().OpenRooms().IssueToken(call.UserId(), method, std::move(room), call.Now())};
}

MatchingResponse PublicMatching(Call& call, int roomId, int eventId)
{
    CheckKindOfRoom(roomId, eventId);
    return Invite(call, Rooms::JoinMethod::Public,
                  call.Server().OpenRooms().FindOrOpenPublic(roomId, eventId, call.UserId(), call.Now()));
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
    return {room->Info, Invite(call, Rooms::JoinMethod::CreatePrivate, room)};
}

// Does not check whether the room has a free place. The hub does that when the player enters.
PrivateRoomResponse JoinPrivateRoom(Call& call, const std::string& key)
{
    // An empty key is not a guess, so it is not counted as a wrong one.
    Require(!key.empty(), ApiStatusCode::PrivateRoomPasswordIncorrect);

    // A right key does not reset the count. Otherwise players who guess keys could reset it with the key of a room of
    // their own.
    auto& wrongKeys = call.Record<WrongRoomKeys>();
    if (!TransferCodes::IsRecent(wrongKeys.LastAt, call.Now()))
        wrongKeys.Count = 0;
    Require(wrongKeys.Count < TransferCodes::AllowedFailures, ApiStatusCode::LimitExceed);

    const auto room = call.Server().OpenRooms().FindPrivate(key, call.Now());
    if (!room) {
        wrongKeys = {wrongKeys.Count + 1, call.Now()};
        call.RefuseKeepingChanges(ApiStatusCode::PrivateRoomPasswordIncorrect);
    }
    return {room->Info, Invite(call, Rooms::JoinMethod::JoinPrivate, room)};
}

const Service service([](Routes& routes) {
    routes.On(IMatchingService::PublicMatchingAsync, PublicMatching);
    routes.On(IMatchingService::CreatePrivateRoomAsync, CreatePrivateRoom);
    routes.On(IMatchingService::JoinPrivateRoomAsync, JoinPrivateRoom);
});

} // namespace

} // namespace Server
