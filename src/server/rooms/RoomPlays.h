#pragma once

#include "server/progress/Progress.h"
#include "server/rooms/Rooms.h"

// The plays of a room's members: each has one of their own, as in a solo live.
namespace Server {

// What the caller will play, checked and without its price.
Play PlanPlay(const Room& room, const Shared::Services::LiveStartRequest& request);

// Lets all begin who are ready. Whoever is still loading begins with StartLatePlay.
void StartPlays(Call& call, Room& room);
void StartLatePlay(Call& call, Room& room, Room::Member& member);

// From a live that does not begin, or not with that member. What a battle has taken for coming goes back.
void TurnAway(Call& call, Room::Member& member, Shared::Services::ApiStatusCode reason);

// Whether the room belongs to an event that takes no more points. Its live does not begin then.
bool IsEventOver(const Room& room);

// Nothing for a play that belongs to no room, or whose player has left it.
std::optional<Progress::RoomOutcome> OutcomeOfRoom(Call& call, std::int64_t playId, int ownScore);

} // namespace Server
