#pragma once

#include "server/residents/Resident.h"
#include "server/rooms/Rooms.h"

// How residents play along: they take their time over a choice, keep pace with the players during the song, and end it
// with them.
namespace Server {

// Residents take the places that are neither taken nor promised, those first who are strong enough.
void FillWithResidents(Call& call, Room& room);

// After so many seconds, and not always; the more people there are, the more rarely. Nobody does it twice in a phase:
// stamps are not to cover what they lie on.
void LetAResidentSendStamp(Call& call, const std::shared_ptr<Room>& room, int RoomHabits::* occasion, float seconds);

void LetResidentsPickMusic(Call& call, const std::shared_ptr<Room>& room);
void LetResidentsPickCharts(Call& call, const std::shared_ptr<Room>& room);
// After a player has chosen, or left. Once all players have chosen, they are not kept waiting for the residents.
void HurryResidents(Call& call, const std::shared_ptr<Room>& room);

// Makes up how they will do.
void PrepareResidents(Call& call, Room& room);
// As far as the player has come.
void LetResidentsKeepPace(Room& room, const Room::Member& player);
// Shortly after the first player's, since their gauges fill with the same notes.
void LetResidentsReachFever(Call& call, const std::shared_ptr<Room>& room);
void LetResidentsFinish(Room& room);

} // namespace Server
