#pragma once

#include "server/rooms/Rooms.h"

// What may be picked in a room, and who has picked what.
namespace Server {

// Whether the caller may bring the song into the room.
bool IsOffered(const Room& room, int musicId);
// Whether these are charts of the room's songs, one of each, that the caller may play.
bool FitSongs(const Room& room, const std::vector<int>& chartIds);

// For residents, and for players who are silent: any song of theirs, and the hardest chart that they have cleared.
int ChooseMusic(Call& call, const Room& room, std::int64_t userId);
std::vector<int> ChooseCharts(Call& call, const Room& room, std::int64_t userId);

// Everybody hears of a pick, the member too.
void PickMusic(const Room& room, Room::Member& member, int musicId, bool isDelegation);
void PickCharts(const Room& room, Room::Member& member, std::vector<int> chartIds);

} // namespace Server
