#pragma once

#include "master/events/EventMaster.h"
#include "master/missions/GoalCondition.h"

namespace Server {

using Condition = GoalCondition;

// Something that the player has done, in a form that can be compared with the conditions of missions and achievements.
// In this folder, a goal is a mission or an achievement.
struct Deed {
    Condition Kind{};
    int Amount = 1;
    int Subject = 0;    // for a live, the id of its first song; for a poker hand, its PokerHandCategory
    int Difficulty = 0; // 0 if there is none, or if there are several
    bool IsAssisted = false;
    EventType Event{};

    // Whether this deed counts for a goal with this ConditionId and these ConditionValues.
    bool Fits(int conditionId, const std::vector<int>& conditionValues) const;

    // Returns the new value of a goal that counts this deed. `value` is its former value. The new value does not grow
    // beyond `target`.
    int Advance(int value, int target) const;

    // Returns the player's present level and number of cards, as deeds for the goals that ask for a level or for a
    // number of cards.
    static std::vector<Deed> PresentTotals();
};

} // namespace Server
