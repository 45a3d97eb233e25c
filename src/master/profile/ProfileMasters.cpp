#include "master/profile/ProfileMasters.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<TitleDisplayMaster> titleDisplayRegistration;
static const MasterRegistration<StampMaster> stampRegistration;
static const MasterRegistration<HonorMaster> honorRegistration;

const RecordTable<TitleDisplayMaster>& TitleDisplayMaster::Describe()
{
    static const RecordTable<TitleDisplayMaster> table{
        "TitleDisplayMaster",
        {0, "CardDisplayGroupId", &TitleDisplayMaster::CardDisplayGroupId},
        {1, "StartDate", &TitleDisplayMaster::StartDate},
        {2, "EndDate", &TitleDisplayMaster::EndDate},
        {3, "TitleBGMCueId", &TitleDisplayMaster::TitleBGMCueId},
        {4, "TitleVoiceCueName", &TitleDisplayMaster::TitleVoiceCueName},
    };
    return table;
}

const EnumTable& DescribeEnum(StampCategory)
{
    using enum StampCategory;
    static const EnumTable table{
        {Common, "Common", "通常"},
        {Rare, "Rare", "稀有"},
        {Collabo, "Collabo", "合作"},
    };
    return table;
}

const RecordTable<StampMaster>& StampMaster::Describe()
{
    static const RecordTable<StampMaster> table{
        "StampMaster",
        {0, "Id", &StampMaster::Id},
        {1, "Category", &StampMaster::Category},
        {2, "Name", &StampMaster::Name},
        {3, "Description", &StampMaster::Description},
        {4, "HasVoice", &StampMaster::HasVoice},
    };
    return table;
}

const EnumTable& DescribeEnum(HonorType)
{
    using enum HonorType;
    static const EnumTable table{
        {Common, "Common", "通常"}, {Mission, "Mission", "DJ道"},    {Character, "Character", "角色"},
        {Event, "Event", "活動"},   {R2XPass, "R2XPass", "R2XPASS"},
    };
    return table;
}

const RecordTable<HonorMaster>& HonorMaster::Describe()
{
    static const RecordTable<HonorMaster> table{
        "HonorMaster",
        {0, "Id", &HonorMaster::Id},
        {1, "Type", &HonorMaster::Type},
        {2, "Name", &HonorMaster::Name},
        {3, "Description", &HonorMaster::Description},
        {4, "DuplicateStockIds", &HonorMaster::DuplicateStockIds},
        {5, "DuplicateStockAmounts", &HonorMaster::DuplicateStockAmounts},
        {6, "EffectType", &HonorMaster::EffectType},
        {7, "ConditionCardId", &HonorMaster::ConditionCardId},
    };
    return table;
}
