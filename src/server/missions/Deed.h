#pragma once

#include "master/events/EventMaster.h"
#include "master/missions/GoalCondition.h"

namespace Server {

using Condition = GoalCondition;

// Something that the player has done, in the terms in which the tables ask for it.
struct Deed {
    Condition Kind{};
    int Amount = 1;
    int Subject = 0;    // the song, or the poker hand
    int Difficulty = 0; // 0: none, or several
    bool IsAssisted = false;
    EventType Event{};

    // Whether a goal with this ConditionId and these ConditionValues counts it.
    bool Fits(int conditionId, const std::vector<int>& conditionValues) const;

    // What it makes of a goal's value, which ends at the target.
    int Advance(int value, int target) const;

    // What the player has now, for the goals that ask for a total.
    static std::vector<Deed> Standing();
};

} // namespace Server
