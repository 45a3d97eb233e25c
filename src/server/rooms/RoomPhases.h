#pragma once

#include "server/rooms/Rooms.h"

// How a room goes from one phase to the next, from waiting for players to the end of the live. A phase ends as soon as
// all members who are still there have answered, and at its deadline in any case. What a member has not chosen by then
// is chosen for them.
namespace Server {

// Call this before changing a room. If the call fails, the room gets back its former state. Returns the same room.
std::shared_ptr<Room> RestoreOnFailure(Call& call, std::shared_ptr<Room> room);

// These return the caller's room, which has already been through RestoreOnFailure(). They refuse the call when the
// caller is in no room, or when the room is not in that phase.
std::shared_ptr<Room> RoomOfCaller(Call& call);
std::shared_ptr<Room> RoomOfCaller(Call& call, RoomPhase phase);

// Call this whenever somebody has joined, or has come back from a live. When strangers may join the room, it begins as
// soon as it is full, and after a while residents take the free places.
void WaitForMembers(Call& call, const std::shared_ptr<Room>& room);
void BeginMusic(Call& call, const std::shared_ptr<Room>& room);

// Call this after every answer of a member. Ends the phase when nobody else has to answer.
void GoOnIfReady(Call& call, const std::shared_ptr<Room>& room);
// Call this whenever somebody has left. Closes the room when no player is left in it.
void GoOnAfterLeaving(Call& call, const std::shared_ptr<Room>& room);

using RoomJob = std::function<void(Call&, const std::shared_ptr<Room>&)>;
// Runs the job after so many seconds, unless the present phase has ended by then.
void InThisPhase(Call& call, const std::shared_ptr<Room>& room, double seconds, RoomJob job);

} // namespace Server
