#include "shared/services/GachaRecords.h"

#include "core/RecordTable.h"

namespace Shared::Services {

const RecordTable<GachaAuditionCount>& GachaAuditionCount::Describe()
{
    static const RecordTable<GachaAuditionCount> table{
        "GachaAuditionCount",
        {0, "LimitCount", &GachaAuditionCount::LimitCount},
        {1, "AuditionCount", &GachaAuditionCount::AuditionCount},
    };
    return table;
}

const RecordTable<GachaStatus>& GachaStatus::Describe()
{
    static const RecordTable<GachaStatus> table{
        "GachaStatus",
        {0, "BonusCounts", &GachaStatus::BonusCounts},
        {1, "LimitCounts", &GachaStatus::LimitCounts},
        {2, "OverrideEndDate", &GachaStatus::OverrideEndDate},
        {3, "SelectBonusCounts", &GachaStatus::SelectBonusCounts},
        {4, "RouletteIds", &GachaStatus::RouletteIds},
        {5, "AuditionCounts", &GachaStatus::AuditionCounts},
    };
    return table;
}

const EnumTable& DescribeEnum(GachaCardStatus)
{
    using enum GachaCardStatus;
    static const EnumTable table{
        {NewCard, "NewCard"},
        {AddDuplicate, "AddDuplicate"},
        {RoyalStock, "RoyalStock"},
        {DuplicateNone, "DuplicateNone"},
    };
    return table;
}

const RecordTable<GachaCard>& GachaCard::Describe()
{
    static const RecordTable<GachaCard> table{
        "GachaCard",
        {0, "CardId", &GachaCard::CardId},
        {1, "Status", &GachaCard::Status},
    };
    return table;
}

const RecordTable<GachaResponse>& GachaResponse::Describe()
{
    static const RecordTable<GachaResponse> table{
        "GachaResponse",
        {0, "DrawCards", &GachaResponse::DrawCards},
        {1, "Cards", &GachaResponse::Cards},
        {2, "Stocks", &GachaResponse::Stocks},
        {3, "LimitCount", &GachaResponse::LimitCount},
        {4, "BonusCount", &GachaResponse::BonusCount},
        {5, "SelectBonusCount", &GachaResponse::SelectBonusCount},
        {6, "PickupMemberDuplicateBonuses", &GachaResponse::PickupMemberDuplicateBonuses},
        {7, "RouletteId", &GachaResponse::RouletteId},
        {8, "AuditionCards", &GachaResponse::AuditionCards},
        {9, "DuplicateCards", &GachaResponse::DuplicateCards},
    };
    return table;
}

const RecordTable<GachaSelectBonusResponse>& GachaSelectBonusResponse::Describe()
{
    static const RecordTable<GachaSelectBonusResponse> table{
        "GachaSelectBonusResponse",
        {0, "SelectBonusCount", &GachaSelectBonusResponse::SelectBonusCount},
        {1, "Inventory", &GachaSelectBonusResponse::Inventory},
    };
    return table;
}

} // namespace Shared::Services
