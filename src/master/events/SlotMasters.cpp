#include "master/events/SlotMasters.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<SlotEffectMaster> slotEffectRegistration;
static const MasterRegistration<SlotRewardMaster> slotRewardRegistration;

const EnumTable& DescribeEnum(SlotEffectPhase)
{
    using enum SlotEffectPhase;
    static const EnumTable table{
        {None, "None"},         {SD, "SD"},
        {Reach, "Reach"},       {Stamp, "Stamp"},
        {UnitLogo, "UnitLogo"}, {FlavorText, "FlavorText"},
        {Shutdown, "Shutdown"}, {Card, "Card"},
    };
    return table;
}

const RecordTable<SlotEffectMaster>& SlotEffectMaster::Describe()
{
    static const RecordTable<SlotEffectMaster> table{
        "SlotEffectMaster",
        {0, "Id", &SlotEffectMaster::Id},
        {1, "EffectId", &SlotEffectMaster::EffectId},
        {2, "Phase", &SlotEffectMaster::Phase},
        {3, "NormalRate", &SlotEffectMaster::NormalRate},
        {4, "ChanceTimeRate", &SlotEffectMaster::ChanceTimeRate},
        {5, "ToChanceRate", &SlotEffectMaster::ToChanceRate},
    };
    return table;
}

const RecordTable<SlotRewardMaster>& SlotRewardMaster::Describe()
{
    static const RecordTable<SlotRewardMaster> table{
        "SlotRewardMaster",
        {0, "Id", &SlotRewardMaster::Id},
        {1, "StockPrimaryKey", &SlotRewardMaster::StockPrimaryKey, "StockMaster"},
        {2, "Amount", &SlotRewardMaster::Amount},
        {3, "NormalRate", &SlotRewardMaster::NormalRate},
        {4, "ChanceTimeRate", &SlotRewardMaster::ChanceTimeRate},
        {5, "EffectId", &SlotRewardMaster::EffectId},
        {6, "CardId", &SlotRewardMaster::CardId},
        {7, "StampId", &SlotRewardMaster::StampId},
    };
    return table;
}

const StockMaster* SlotRewardMaster::Stock() const
{
    return Follow<StockMaster>(StockPrimaryKey);
}

OrderedSet<int> SlotRewardMaster::MemberCardIds()
{
    OrderedSet<int> cardIds;
    for (const SlotRewardMaster* prize : GetList()) {
        if (prize->CardId > 0)
            cardIds.insert(prize->CardId);
    }
    return cardIds;
}
