#pragma once

#include "core/OrderedMap.h"
#include "core/Record.h"
#include "server/missions/DeedTally.h"

namespace Server {

// Stores how far a player is with the achievements, or with the missions of one group, and which of their rewards are
// paid. Achievements and missions are both called goals.
struct GoalLog {
    OrderedMap<int, int> Values;
    OrderedSet<int> PaidIds;
    // The player's deeds. When an update adds a goal, the goal's first value is calculated from them. In the logs of
    // missions that are reset each day or week, this contains only the player's level and number of cards.
    DeedTally Done;

    int ValueOf(int goalId) const;

    template <class Goal> bool IsReached(const Goal* goal) const { return ValueOf(goal->Id) >= goal->ConditionValue(); }
    template <class Goal> bool IsUnpaid(const Goal* goal) const
    {
        return IsReached(goal) && !PaidIds.contains(goal->Id);
    }

    // For each goal that an update has added, stores what the player has already done for it.
    template <class Goal> void Begin(const std::vector<const Goal*>& goals)
    {
        for (const Deed& deed : Deed::PresentTotals())
            Done.Add(deed);
        for (const Goal* goal : goals)
            if (const int value = Values.contains(goal->Id) ? 0 : DoneFor(goal); value > 0)
                Values[goal->Id] = std::min(value, goal->ConditionValue());
    }

    // Fills the tally of a player who played before the server kept one. `deeds` is what the player's record tells
    // about that time. Each goal also has a stored value, which was counted separately. If it differs from the tally,
    // the lower one of the two is raised to the higher one.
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

    // Counts the deed for the goal, if it fits. Returns true only for the deed that reaches the goal.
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
    // Returns the kind of event for which the goal counts; None stands for any. Only achievements can be for one kind
    // of event.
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
