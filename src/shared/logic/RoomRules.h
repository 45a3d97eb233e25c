#pragma once

#include "shared/logic/LiveTypes.h"

struct EventMaster;
struct EventSpecificBonusMaster;
struct MusicMaster;
struct RaidBossMaster;

// Rules for rooms that the server and all clients must apply in the same way.
namespace Shared::Logic {

// Returns the event's bonus for certain cards, which makes decks stronger in battles. Null in other types of room.
const EventSpecificBonusMaster* BonusInRoom(LiveType type, const EventMaster* event);

// Returns the event whose bonus for certain cards applies to a live in a room that was opened for `event`. In battles,
// and for a player who attacks a raid boss, that is `event` itself. Otherwise null.
const EventMaster* BonusEventInRoom(LiveType type, const RaidBossMaster* boss, const EventMaster* event);

// Whether the player may choose the song in a room.
bool IsOfferedInRoom(const MusicMaster* music, bool isFairUseOnly);

} // namespace Shared::Logic
