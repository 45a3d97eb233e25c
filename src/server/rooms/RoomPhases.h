#pragma once

#include "server/rooms/Rooms.h"

// How a room goes from one phase to the next, from waiting for players to the end of the live. From the choice of
// songs on, a phase ends as soon as all members who are still there have answered, and at its deadline in any case.
// What a member has not chosen by then is chosen for them.
namespace Server {

// Remembers the room's state, and restores it if `call` fails. Call this before changing a room. Returns the same room.
std::shared_ptr<Room> RestoreOnFailure(Call& call, std::shared_ptr<Room> room);

// Both functions return the caller's room, and call RestoreOnFailure() for it. They refuse the call if the caller is in
// no room. The second one also refuses it if the room is in another phase.
std::shared_ptr<Room> RoomOfCaller(Call& call);
std::shared_ptr<Room> RoomOfCaller(Call& call, RoomPhase phase);

// Call this whenever somebody has joined, or has come back from a live. If strangers may join the room, residents take
// the free places after a while, and the choice of songs begins shortly after all places are taken.
void WaitForMembers(Call& call, const std::shared_ptr<Room>& room);
void BeginMusic(Call& call, const std::shared_ptr<Room>& room);

// Call this after every answer of a member. Ends the phase when nobody else has to answer.
void GoOnIfReady(Call& call, const std::shared_ptr<Room>& room);
// Call this whenever somebody has left. Closes the room when no player is left in it, unless the room is waiting for
// players and somebody has a token for it.
void GoOnAfterLeaving(Call& call, const std::shared_ptr<Room>& room);

using RoomJob = std::function<void(Call&, const std::shared_ptr<Room>&)>;
// Runs the job after `seconds`, unless the present phase has ended by then.
void InThisPhase(Call& call, const std::shared_ptr<Room>& room, double seconds, RoomJob job);

} // namespace Server
