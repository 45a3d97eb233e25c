#pragma once

#include "server/residents/Resident.h"
#include "server/rooms/Rooms.h"

// How residents take part in a live: they take some time for each choice, keep pace with the players during the song,
// and finish together with them.
namespace Server {

// Gives the free places to residents. Places that are promised to players are not free. Prefers residents whose deck
// has the power that the room asks for. In a battle, the deck should also have at least two thirds of the power of the
// strongest player's deck.
void FillWithResidents(Call& call, Room& room);

// After `seconds`, lets one of the residents send their stamp for this occasion. This does not always happen: the more
// real players are in the room, the fewer stamps residents send. Each resident sends at most one stamp in a phase,
// because stamps cover parts of the screen.
void LetAResidentSendStamp(Call& call, const std::shared_ptr<Room>& room, int RoomHabits::* occasion, float seconds);

void LetResidentsPickMusic(Call& call, const std::shared_ptr<Room>& room);
void LetResidentsPickCharts(Call& call, const std::shared_ptr<Room>& room);
// Call this after a player has chosen or left. When all players have chosen, the residents choose quickly, so that
// nobody has to wait for them.
void HurryResidents(Call& call, const std::shared_ptr<Room>& room);

// Makes up the residents' final scores.
void PrepareResidents(Call& call, Room& room);
// Sends all members the scores that the residents have at the point of the song that `player` has reached.
void LetResidentsKeepPace(Call& call, Room& room, const Room::Member& player);
// Call this when a player has filled the fever gauge. Fills the gauges of all residents within the next second, because
// all gauges fill during the same part of the song.
void LetResidentsReachFever(Call& call, const std::shared_ptr<Room>& room);
void LetResidentsFinish(Room& room);

} // namespace Server
