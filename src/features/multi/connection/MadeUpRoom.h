#pragma once

#include "engine/tasks/Task.h"

class MultiConnectionHolderModule;
struct LiveResultData;

// A room with three made-up members, for the debug starters of the room's screens. What the members do arrives in the
// same messages as in a real room.
namespace MadeUpRoom {

void Create(MultiConnectionHolderModule& holder);
// Like Create(), but each member has already picked a song.
void CreateRouletteMock(MultiConnectionHolderModule& holder);
// Creates a room whose members play these charts together with the player, but never score. Unlike the other made-up
// rooms, this one does not close after a minute.
void CreateLiveMock(MultiConnectionHolderModule& holder, const std::vector<int>& chartIds);
// Creates a room whose members have just played the live of `result` together with the player. The room reports the end
// of the live after one second.
Task<> StartResultMockAsync(Ref<MultiConnectionHolderModule> holder, std::shared_ptr<LiveResultData> result);

} // namespace MadeUpRoom
