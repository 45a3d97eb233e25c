#pragma once

#include "shared/logic/LiveTypes.h"

struct EventMaster;
struct EventSpecificBonusMaster;
struct MusicMaster;
struct RaidBossMaster;

// What a room's server and its clients must see alike.
namespace Shared::Logic {

// What strengthens decks in a room of that kind: in battles, the favourites of their event. Null elsewhere.
const EventSpecificBonusMaster* BonusInRoom(LiveType type, const EventMaster* event);

// The event whose favourites play stronger in a live of a room that was opened for `event`: battles have their event's,
// and so has whoever attacks its boss. Null elsewhere.
const EventMaster* BonusEventInRoom(LiveType type, const RaidBossMaster* boss, const EventMaster* event);

// Whether the player may bring the song into a room.
bool IsOfferedInRoom(const MusicMaster* music, bool isFairUseOnly);

} // namespace Shared::Logic
