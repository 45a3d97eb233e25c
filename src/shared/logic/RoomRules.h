#pragma once

#include "shared/logic/LiveTypes.h"

struct EventMaster;
struct EventSpecificBonusMaster;
struct MusicMaster;

// What a room's server and its clients must see alike.
namespace Shared::Logic {

// What strengthens decks in a room of that kind: in battles, the favourites of their event. Null elsewhere.
const EventSpecificBonusMaster* BonusInRoom(LiveType type, const EventMaster* event);

// Whether the player may bring the song into a room.
bool IsOfferedInRoom(const MusicMaster* music, bool isFairUseOnly);

} // namespace Shared::Logic
