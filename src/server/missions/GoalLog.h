#pragma once

#include "core/OrderedMap.h"
#include "core/Record.h"
#include "server/missions/DeedTally.h"

namespace Server {

// How far a player is with some goals, and which of them are paid. A goal is a row of missions or of achievements.
struct GoalLog {
    OrderedMap<int, int> Values;
    OrderedSet<int> PaidIds;
    DeedTally Done; // what any goal here would have counted, had it been there

    int ValueOf(int goalId) const;

    template <class Goal> bool IsReached(const Goal* goal) const { return ValueOf(goal->Id) >= goal->ConditionValue(); }
    template <class Goal> bool IsUnpaid(const Goal* goal) const
    {
        return IsReached(goal) && !PaidIds.contains(goal->Id);
    }

    // A goal that the tables have gained since the player began is as far as what was done before.
    template <class Goal> void Begin(const std::vector<const Goal*>& goals)
    {
        for (const Deed& deed : Deed::Standing())
            Done.Add(deed);
        for (const Goal* goal : goals)
            if (const int value = Values.contains(goal->Id) ? 0 : DoneFor(goal); value > 0)
                Values[goal->Id] = std::min(value, goal->ConditionValue());
    }

    // Fills the tally for the time before there was one. What a goal has counted was done, and a goal that came later
    // than the player has not counted all.
    template <class Goal> void Recall(const std::vector<Deed>& deeds, const std::vector<const Goal*>& goals)
    {
        for (const Deed& deed : deeds)
            Done.Add(deed);
        for (const Goal* goal : goals) {
            const int counted = ValueOf(goal->Id);
            const int done = DoneFor(goal);
            if (counted > done)
                Done.Add({.Kind = Condition{goal->ConditionId},
                          .Amount = counted - done,
                          .Subject = goal->ConditionValues.size() < 2 ? 0 : goal->ConditionValues[1],
                          .Event = EventOf(goal)});
            else if (done > counted)
                Values[goal->Id] = std::min(done, goal->ConditionValue());
        }
    }

    // True for the one deed that reaches the goal.
    template <class Goal> bool Count(const Goal* goal, const Deed& deed)
    {
        const bool isItsEvent = EventOf(goal) == EventType::None || EventOf(goal) == deed.Event;
        if (IsReached(goal) || !isItsEvent || !deed.Fits(goal->ConditionId, goal->ConditionValues))
            return false;
        Values[goal->Id] = deed.Advance(ValueOf(goal->Id), goal->ConditionValue());
        return IsReached(goal);
    }

    static const RecordTable<GoalLog>& Describe();

private:
    // Only an achievement may be for one kind of event.
    template <class Goal> static EventType EventOf(const Goal* goal)
    {
        if constexpr (requires { goal->EventType; })
            return goal->EventType;
        else
            return EventType::None;
    }
    template <class Goal> int DoneFor(const Goal* goal) const
    {
        return Done.ValueOf(goal->ConditionId, goal->ConditionValues, EventOf(goal));
    }
};

} // namespace Server
