#pragma once

#include "server/rooms/Rooms.h"

// How songs and charts are chosen in a room.
namespace Server {

// Whether the caller may choose the song in this room.
bool IsOffered(const Room& room, int musicId);
// Whether the list has one chart for each of the room's songs and no others, and the caller may play all of them.
bool FitSongs(const Room& room, const std::vector<int>& chartIds);

// Chooses a song for a resident, or for a player who has not chosen in time. A player gets one of their own songs. A
// resident gets a song that one of the players in the room owns. Songs that nobody has picked yet are preferred.
int ChooseMusic(Call& call, const Room& room, const Room::Member& member);
// Chooses a chart for each song of the room, for a resident or for a player who has not chosen in time. This is the
// hardest chart of the song that the user has cleared, or the easiest chart if the user has cleared none.
std::vector<int> ChooseCharts(Call& call, const Room& room, std::int64_t userId);

// PickMusic() and PickCharts() store a member's choice, and tell it to everybody in the room, including the member.
void PickMusic(const Room& room, Room::Member& member, int musicId, bool isDelegation);
void PickCharts(const Room& room, Room::Member& member, std::vector<int> chartIds);

} // namespace Server
