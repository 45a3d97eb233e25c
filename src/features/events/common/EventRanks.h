#pragma once

#include "engine/base/Ref.h"
#include "engine/tasks/Task.h"
#include "shared/services/EventData.h"

namespace Engine {
class Label;
}
struct EventMaster;

// The player's places in the rankings of an event.
using EventRanks = decltype(Shared::Objects::EventDataBase::Ranks);

// The latest, by event id. Live results bring them too, so the way back to the rewards and the chapters shows what was
// earned meanwhile.
OrderedMap<int, EventRanks>& LatestRanks();

// Those of the whole event.
int PointsIn(const EventMaster* event, const EventRanks& ranks);

// That of the first day, if the ranking is a daily one. Null for a player who has none.
const Shared::Objects::EventRank* FindRank(const EventRanks& ranks, int aggregationId);

// Below 1 there is none. While the points are counted, nobody knows theirs.
void ShowRank(Ref<Label> text, const EventMaster* event, int rank);

// The server has granted the rewards of these points. By aggregation id, it knows up to where the player has heard of
// them.
Task<> TellPointRewardsAsync(EventRanks ranks, OrderedMap<int, int> toldUpTo);
