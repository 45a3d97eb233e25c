#pragma once

#include "shared/logic/LiveTypes.h"

struct EventMaster;
struct EventSpecificBonusMaster;
struct MusicMaster;
struct RaidBossMaster;

// Rules for rooms that the server and all clients must apply in the same way.
namespace Shared::Logic {

// Returns the event's card bonus, which strengthens decks in battles. Null for lives that are not battles, and when the
// event has no such bonus.
const EventSpecificBonusMaster* BonusInRoom(LiveType type, const EventMaster* event);

// Returns the event whose card bonus applies to a live in a room. In a battle, or when the players attack a raid boss,
// this is `event`, for which the room was opened. For all other lives, returns null. `boss` is the raid boss, or null.
const EventMaster* BonusEventInRoom(LiveType type, const RaidBossMaster* boss, const EventMaster* event);

// Whether the player may choose the song in a room. With `isFairUseOnly`, the song must be one that players may
// broadcast on the internet.
bool IsOfferedInRoom(const MusicMaster* music, bool isFairUseOnly);

} // namespace Shared::Logic
