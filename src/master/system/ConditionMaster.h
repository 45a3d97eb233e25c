#pragma once

#include "master/MasterBase.h"

// What a condition tests.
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

// Something that a player must have reached.
struct ConditionMaster : MasterBase<int, ConditionMaster> {
    int Id = 0;
    ConditionCategory Category{};
    std::vector<int> Value; // what the category needs: mostly an id, then a level

    // Nothing is before the login, nor when Value lacks what the category needs.
    bool IsSatisfied(int eventPoint = 0) const;
    // As a sentence for the player, met or not. Empty where it asks for nothing.
    std::string Expression() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ConditionMaster>& Describe();
};
