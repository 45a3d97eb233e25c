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

// The latest points and ranks that the server has sent, by event id. The results of lives update them too. So the
// player sees what they have earned meanwhile when they come back to the rewards or the chapters.
OrderedMap<int, EventRanks>& LatestRanks();

// Returns the player's points in the whole event.
int PointsIn(const EventMaster* event, const EventRanks& ranks);

// Returns the player's points and rank in one ranking, or null if the player has none. For a daily ranking, returns
// those of the first day in `ranks`.
const Shared::Objects::EventRank* FindRank(const EventRanks& ranks, int aggregationId);

// Writes the rank into the text. A rank below 1 means that the player has none, and is shown as a dash. While the
// event's points are being counted, question marks are shown.
void ShowRank(Ref<Label> text, const EventMaster* event, int rank);

// Tells the player which rewards their points have brought since the last time. The server has granted these rewards
// already. `toldUpTo` contains the points up to which the player has been told, by aggregation id.
Task<> TellPointRewardsAsync(EventRanks ranks, OrderedMap<int, int> toldUpTo);
