#pragma once

#include "master/MasterBase.h"

enum class ConditionCategory {
    None = 0,
    UserLevel = 1,
    UnitLevel = 2,
    ClubItem = 3,
    Story = 4,
    EventPoint = 5,
    CharacterRank = 6,
    Unreleased = 99,
};
const EnumTable& DescribeEnum(ConditionCategory);

// Something that a player must have reached, for example to unlock a story.
struct ConditionMaster : MasterBase<int, ConditionMaster> {
    int Id = 0;
    ConditionCategory Category{};
    std::vector<int> Value; // the numbers that the category needs, for example the id of a band and its level

    // Whether the player meets the condition. False before the login, and when Value lacks numbers that the category
    // needs.
    bool IsSatisfied(int eventPoint = 0) const;
    // The condition as a sentence for the player, whether or not it is met. Empty when nothing is asked for.
    std::string Expression() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ConditionMaster>& Describe();
};
