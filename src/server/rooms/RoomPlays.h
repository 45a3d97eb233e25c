#pragma once

#include "server/progress/Progress.h"
#include "server/rooms/Rooms.h"

// Each player in a room has a Play of their own, as in a solo live. Residents have none. These functions begin the
// plays, and compare the results.
namespace Server {

// Checks the request, and returns the play that the caller will begin. Its stamina is not taken yet.
Play PlanPlay(const Room& room, const Shared::Services::LiveStartRequest& request);

// Begins the live for all members who have loaded it. Members who are still loading begin later, with StartLatePlay().
void StartPlays(Call& call, Room& room);
void StartLatePlay(Call& call, Room& room, Room::Member& member);

// Tells the member's client that the member cannot play this live. Gives back the stamina that a battle has taken for
// joining.
void CancelLiveFor(Call& call, Room::Member& member, Shared::Services::ApiStatusCode reason);

// Whether the room belongs to an event that no longer counts points. In that case, the live must not begin.
bool IsEventOver(const Room& room);

// Returns the rank that all members have reached together and, in a battle, the caller's place. `ownScore` is the
// caller's final score. Empty if the play belongs to no room, or if the caller has left the room.
std::optional<Progress::RoomOutcome> OutcomeOfRoom(Call& call, std::int64_t playId, int ownScore);

} // namespace Server
