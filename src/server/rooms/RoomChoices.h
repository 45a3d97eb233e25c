#pragma once

#include "server/rooms/Rooms.h"

// How songs and charts are chosen in a room.
namespace Server {

// Whether the caller may choose the song in this room.
bool IsOffered(const Room& room, int musicId);
// Whether the list has one chart for each of the room's songs and no others, and the caller may play all of them.
bool FitSongs(const Room& room, const std::vector<int>& chartIds);

// Both functions choose for residents, and for players who have not chosen in time. ChooseMusic() returns a song that
// the member owns or, for a resident, that one of the players in the room owns. It prefers songs that nobody has picked
// yet. ChooseCharts() returns, for each song of the room, the hardest chart that the user has cleared, or the easiest
// chart if the user has cleared none.
int ChooseMusic(Call& call, const Room& room, const Room::Member& member);
std::vector<int> ChooseCharts(Call& call, const Room& room, std::int64_t userId);

// PickMusic() and PickCharts() store a member's choice, and tell it to everybody in the room, including the member.
void PickMusic(const Room& room, Room::Member& member, int musicId, bool isDelegation);
void PickCharts(const Room& room, Room::Member& member, std::vector<int> chartIds);

} // namespace Server
