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

// Returns the player's points and rank in one ranking, or null if the player has none. If `ranks` contains several days
// of a daily ranking, it is the first of them.
const Shared::Objects::EventRank* FindRank(const EventRanks& ranks, int aggregationId);

// Writes the rank into the text. Below 1, the player has no rank. While the points are being counted, question marks
// are shown instead.
void ShowRank(Ref<Label> text, const EventMaster* event, int rank);

// Shows the rewards that the player's points have brought since they were last told. The server has granted these
// rewards already. `toldUpTo` contains the points up to which the player has been told, by aggregation id.
Task<> TellPointRewardsAsync(EventRanks ranks, OrderedMap<int, int> toldUpTo);
