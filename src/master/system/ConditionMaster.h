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

    int PrimaryKey() const { return Id; }
    static const RecordTable<ConditionMaster>& Describe();
};
