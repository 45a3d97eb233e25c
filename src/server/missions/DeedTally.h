#pragma once

#include "core/OrderedMap.h"
#include "core/Record.h"
#include "server/missions/Deed.h"

namespace Server {

// Counts a player's deeds. When an update adds a goal to the tables, the goal begins with the deeds that were already
// counted.
struct DeedTally {
    // the members Kind, Subject, Difficulty and Event of a Deed
    using Kind = std::tuple<Condition, int, int, EventType>;

    OrderedMap<Kind, int> Amounts;

    void Add(const Deed& deed);
    // Returns how far the player has got with a goal that has these conditions. The result can be higher than the
    // goal's target.
    int ValueOf(int conditionId, const std::vector<int>& conditionValues, EventType event) const;

    static const RecordTable<DeedTally>& Describe();
};

} // namespace Server
