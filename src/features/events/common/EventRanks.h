#pragma once

#include "engine/base/Ref.h"
#include "engine/tasks/Task.h"
#include "shared/services/EventData.h"

namespace Engine {
class Label;
}
struct EventMaster;

// The player's points and ranks in all rankings of an event.
using EventRanks = decltype(Shared::Objects::EventDataBase::Ranks);

// The player's latest points and ranks, by event id. They are updated when an event's main screen opens, and after each
// live. So the player sees the newest points when they come back to the rewards or the chapters.
OrderedMap<int, EventRanks>& LatestRanks();

// Returns the player's points in the whole event.
int PointsIn(const EventMaster* event, const EventRanks& ranks);

// Returns the player's points and rank in one ranking, or null if the player has none. For a daily ranking, `ranks`
// contains only the latest day.
const Shared::Objects::EventRank* FindRank(const EventRanks& ranks, int aggregationId);

// Writes the rank into the text. A rank below 1 means that the player has none, and is shown as a dash. All other ranks
// are shown as question marks while the event's points are being counted.
void ShowRank(Ref<Label> text, const EventMaster* event, int rank);

// Shows the rewards for the points that the player has collected since such rewards were last shown. The server has
// already granted these rewards. `toldUpTo` contains the player's points at that last time, by aggregation id.
Task<> TellPointRewardsAsync(EventRanks ranks, OrderedMap<int, int> toldUpTo);
