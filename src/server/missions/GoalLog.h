#pragma once

#include "core/OrderedMap.h"
#include "core/Record.h"
#include "server/missions/Deed.h"

namespace Server {

// How far a player is with some goals, and which of them are paid. A goal is a row of missions or of achievements.
struct GoalLog {
    OrderedMap<int, int> Values;
    OrderedSet<int> PaidIds;

    int ValueOf(int goalId) const;

    template <class Goal> bool IsReached(const Goal* goal) const { return ValueOf(goal->Id) >= goal->ConditionValue(); }
    template <class Goal> bool IsUnpaid(const Goal* goal) const
    {
        return IsReached(goal) && !PaidIds.contains(goal->Id);
    }

    // True for the one deed that reaches the goal.
    template <class Goal> bool Count(const Goal* goal, const Deed& deed)
    {
        if (IsReached(goal) || !deed.Fits(goal->ConditionId, goal->ConditionValues))
            return false;
        Values[goal->Id] = deed.Advance(ValueOf(goal->Id), goal->ConditionValue());
        return IsReached(goal);
    }

    static const RecordTable<GoalLog>& Describe();
};

} // namespace Server
