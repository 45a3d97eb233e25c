#include "master/system/ConditionMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<ConditionMaster> conditionRegistration;

const EnumTable& DescribeEnum(ConditionCategory)
{
    using enum ConditionCategory;
    static const EnumTable table{
        {None, "None", "無"},
        {UserLevel, "UserLevel", "等級"},
        {UnitLevel, "UnitLevel", "組合等級"},
        {ClubItem, "ClubItem", "俱樂部道具"},
        {Story, "Story", "故事閱讀"},
        {EventPoint, "EventPoint", "活動Point"},
        {CharacterRank, "CharacterRank", "角色等級"},
        {Unreleased, "Unreleased", "無法解放"},
    };
    return table;
}

const RecordTable<ConditionMaster>& ConditionMaster::Describe()
{
    static const RecordTable<ConditionMaster> table{
        "ConditionMaster",
        {0, "Id", &ConditionMaster::Id},
        {1, "Category", &ConditionMaster::Category},
        {2, "Value", &ConditionMaster::Value},
    };
    return table;
}
