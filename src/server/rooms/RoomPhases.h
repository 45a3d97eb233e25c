#pragma once

#include "server/rooms/Rooms.h"

// How a room goes from its waiting through a live. A phase ends as soon as nobody who is there is waited for, and at
// its deadline in any case: what is missing then is chosen for the silent ones.
namespace Server {

// What the call changes in the room is undone with the call.
std::shared_ptr<Room> ToChange(Call& call, std::shared_ptr<Room> room);

// Refuses the call when the caller is in no room, or the room in another phase.
std::shared_ptr<Room> RoomOfCaller(Call& call);
std::shared_ptr<Room> RoomOfCaller(Call& call, RoomPhase phase);

// Whenever somebody has come. Where strangers may join, a full room begins, and residents follow after a while.
void AwaitCompany(Call& call, const std::shared_ptr<Room>& room);
void BeginMusic(Call& call, const std::shared_ptr<Room>& room);

// After every answer of a member.
void GoOnIfReady(Call& call, const std::shared_ptr<Room>& room);
// Whenever somebody has gone. The room closes behind the last player.
void GoOnWithout(Call& call, const std::shared_ptr<Room>& room);

using RoomJob = std::function<void(Call&, const std::shared_ptr<Room>&)>;
// Runs after so many seconds, unless the room is in another phase by then.
void InThisPhase(Call& call, const std::shared_ptr<Room>& room, double seconds, RoomJob job);

} // namespace Server
