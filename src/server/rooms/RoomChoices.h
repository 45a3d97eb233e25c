#pragma once

#include "server/rooms/Rooms.h"

// How songs and charts are chosen in a room.
namespace Server {

// Whether the caller may choose the song in this room.
bool IsOffered(const Room& room, int musicId);
// Whether the list has one chart for each of the room's songs and no others, and the caller may play all of them.
bool FitSongs(const Room& room, const std::vector<int>& chartIds);

// These choose for a resident, or for a player who has not chosen in time. The song is a random one of those that the
// user may choose. The charts are the hardest that the user has cleared.
int ChooseMusic(Call& call, const Room& room, std::int64_t userId);
std::vector<int> ChooseCharts(Call& call, const Room& room, std::int64_t userId);

// These store a member's choice, and tell it to everybody in the room, including the member.
void PickMusic(const Room& room, Room::Member& member, int musicId, bool isDelegation);
void PickCharts(const Room& room, Room::Member& member, std::vector<int> chartIds);

} // namespace Server
