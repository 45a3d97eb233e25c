#include "master/club/ClubItemMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/cards/CardMaster.h"
#include "shared/helpers/CommonTexts.h"

static const MasterRegistration<ClubItemSpotMaster> clubItemSpotRegistration;
static const MasterRegistration<ClubItemDetailMaster> clubItemDetailRegistration;
static const MasterRegistration<ClubItemMaster> clubItemRegistration;

const EnumTable& DescribeEnum(ClubItemSpotCategory)
{
    using enum ClubItemSpotCategory;
    static const EnumTable table{
        {Club, "Club", "俱樂部"},
        {DJ, "DJ", "DJ機材"},
        {Stage, "Stage", "舞台"},
        {Ceiling, "Ceiling", "天花板"},
    };
    return table;
}

const RecordTable<ClubItemSpotMaster>& ClubItemSpotMaster::Describe()
{
    static const RecordTable<ClubItemSpotMaster> table{
        "ClubItemSpotMaster",
        {0, "Id", &ClubItemSpotMaster::Id},
        {1, "Name", &ClubItemSpotMaster::Name},
        {2, "Catgory", &ClubItemSpotMaster::Catgory},
    };
    return table;
}

const EnumTable& DescribeEnum(ClubItemTargetType)
{
    using enum ClubItemTargetType;
    static const EnumTable table{
        {None, "None", "未指定"},         {Unit, "Unit", "組合"},           {Attribute, "Attribute", "屬性"},
        {Parameter, "Parameter", "數值"}, {Character, "Character", "角色"}, {All, "All", "全部"},
    };
    return table;
}

const RecordTable<ClubItemDetailMaster>& ClubItemDetailMaster::Describe()
{
    static const RecordTable<ClubItemDetailMaster> table{
        "ClubItemDetailMaster",
        {0, "Id", &ClubItemDetailMaster::Id},
        {1, "Level", &ClubItemDetailMaster::Level},
        {2, "TargetType", &ClubItemDetailMaster::TargetType},
        {3, "TargetId", &ClubItemDetailMaster::TargetId},
        {4, "EffectValue", &ClubItemDetailMaster::EffectValue},
        {5, "ConditionsPrimaryKey", &ClubItemDetailMaster::ConditionsPrimaryKey, "ConditionMaster"},
        {6, "RequiredStockId1", &ClubItemDetailMaster::RequiredStockId1},
        {7, "RequiredAmount1", &ClubItemDetailMaster::RequiredAmount1},
        {8, "RequiredStockId2", &ClubItemDetailMaster::RequiredStockId2},
        {9, "RequiredAmount2", &ClubItemDetailMaster::RequiredAmount2},
        {10, "RequiredStockId3", &ClubItemDetailMaster::RequiredStockId3},
        {11, "RequiredAmount3", &ClubItemDetailMaster::RequiredAmount3},
        {12, "RequiredStockId4", &ClubItemDetailMaster::RequiredStockId4},
        {13, "RequiredAmount4", &ClubItemDetailMaster::RequiredAmount4},
        {14, "RequiredStockId5", &ClubItemDetailMaster::RequiredStockId5},
        {15, "RequiredAmount5", &ClubItemDetailMaster::RequiredAmount5},
    };
    return table;
}

std::vector<const ConditionMaster*> ClubItemDetailMaster::Conditions() const
{
    return Follow<ConditionMaster>(ConditionsPrimaryKey);
}

const RecordTable<ClubItemMaster>& ClubItemMaster::Describe()
{
    static const RecordTable<ClubItemMaster> table{
        "ClubItemMaster",
        {0, "Id", &ClubItemMaster::Id},
        {1, "GroupId", &ClubItemMaster::GroupId},
        {2, "Name", &ClubItemMaster::Name},
        {3, "Description", &ClubItemMaster::Description},
        {4, "SpotPrimaryKey", &ClubItemMaster::SpotPrimaryKey, "ClubItemSpotMaster"},
        {5, "DetailId", &ClubItemMaster::DetailId},
        {6, "DuplicateStockIds", &ClubItemMaster::DuplicateStockIds},
        {7, "DuplicateStockAmounts", &ClubItemMaster::DuplicateStockAmounts},
        {8, "ConditionCardId", &ClubItemMaster::ConditionCardId},
        {9, "StartDate", &ClubItemMaster::StartDate},
        {10, "EndDate", &ClubItemMaster::EndDate},
    };
    return table;
}

const ClubItemSpotMaster* ClubItemMaster::Spot() const
{
    return Follow<ClubItemSpotMaster>(SpotPrimaryKey);
}

bool ClubItemDetailMaster::IsEffectTarget(const CardMaster* card, int parameterIndex) const
{
    switch (TargetType) {
    case ClubItemTargetType::Unit:
        return card->Character()->UnitPrimaryKey == TargetId;
    case ClubItemTargetType::Attribute:
        return card->AttributePrimaryKey == TargetId;
    case ClubItemTargetType::Parameter:
        return parameterIndex == TargetId;
    case ClubItemTargetType::Character:
        return card->CharacterPrimaryKey == TargetId;
    case ClubItemTargetType::All:
        return true;
    default:
        return false;
    }
}

float ClubItemDetailMaster::GetEffectValue(const CardMaster* card, int parameterIndex) const
{
    return IsEffectTarget(card, parameterIndex) ? EffectValue : 0;
}

const ClubItemDetailMaster* ClubItemMaster::GetDetail(int level) const
{
    return ClubItemDetailMaster::GetOrDefault({DetailId, level});
}

std::string ClubItemTargetTypeExtensions::GetName(ClubItemTargetType type, int id)
{
    switch (type) {
    case ClubItemTargetType::Unit:
        return UnitMaster::Get(id)->Name;
    case ClubItemTargetType::Attribute:
        return AttributeMaster::Get(id)->Name;
    case ClubItemTargetType::Parameter:
        return EnumText(CardParameterType{std::to_underlying(CardParameterType::Param0) + id});
    case ClubItemTargetType::Character:
        return CharacterMaster::Get(id)->FullName;
    case ClubItemTargetType::All:
        return GetText(CommonTextType::All);
    default:
        throw std::invalid_argument("Invalid TargetType");
    }
}

std::string ClubItemDetailMaster::GetEffectString() const
{
    if (EffectValue == 0 || TargetType == ClubItemTargetType::None)
        return GetText(CommonTextType::None);

    std::string name = ClubItemTargetTypeExtensions::GetName(TargetType, TargetId);
    if (TargetType == ClubItemTargetType::Unit)
        name = Format(CommonTextType::MemberOf, name);
    if (TargetType != ClubItemTargetType::Parameter && TargetType != ClubItemTargetType::All)
        name = Format(CommonTextType::AllOf, name);
    return Format(CommonTextType::MemberOfParameterUp, name, EffectValue);
}

std::vector<RequiredStock> ClubItemDetailMaster::GetRequiredStocks() const
{
    return WithoutUnusedSlots({
        {RequiredStockId1, RequiredAmount1},
        {RequiredStockId2, RequiredAmount2},
        {RequiredStockId3, RequiredAmount3},
        {RequiredStockId4, RequiredAmount4},
        {RequiredStockId5, RequiredAmount5},
    });
}
