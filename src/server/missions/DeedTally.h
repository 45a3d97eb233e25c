#pragma once

#include "core/OrderedMap.h"
#include "core/Record.h"
#include "server/missions/Deed.h"

namespace Server {

// All that was done so far, as the tables ask for it. A goal that they gain later begins where the player is.
struct DeedTally {
    using Kind = std::tuple<Condition, int, int, EventType>; // with the deed's Subject, Difficulty and Event

    OrderedMap<Kind, int> Amounts;

    void Add(const Deed& deed);
    // What a goal makes of it, without an end.
    int ValueOf(int conditionId, const std::vector<int>& conditionValues, EventType event) const;

    static const RecordTable<DeedTally>& Describe();
};

} // namespace Server
