#include "master/quests/QuestMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<QuestMapMaster> questMapRegistration;
static const MasterRegistration<QuestBlockMaster> questBlockRegistration;
static const MasterRegistration<QuestDeckMaster> questDeckRegistration;
static const MasterRegistration<QuestClubDeckMaster> questClubDeckRegistration;

const RecordTable<QuestMapMaster>& QuestMapMaster::Describe()
{
    static const RecordTable<QuestMapMaster> table{
        "QuestMapMaster",
        {0, "Id", &QuestMapMaster::Id},
        {1, "Name", &QuestMapMaster::Name},
        {2, "StartDate", &QuestMapMaster::StartDate},
        {3, "EndDate", &QuestMapMaster::EndDate},
        {4, "MaxPlayableCount", &QuestMapMaster::MaxPlayableCount},
        {5, "BGM", &QuestMapMaster::BGM},
        {6, "BackgroundPrefabFileName", &QuestMapMaster::BackgroundPrefabFileName},
        {7, "RecoveryStockId", &QuestMapMaster::RecoveryStockId},
        {8, "RecoveryStockAmount", &QuestMapMaster::RecoveryStockAmount},
    };
    return table;
}

const EnumTable& DescribeEnum(QuestConditionType)
{
    using enum QuestConditionType;
    static const EnumTable table{
        {Hp, "Hp", "剩餘活力{0}以上"},
        {MaxCombo, "MaxCombo", "最大Combo數{0}以上"},
        {GreatCount, "GreatCount", "GREAT以下{0}以下"},
        {GoodCount, "GoodCount", "GOOD以下{0}以下"},
        {BadCount, "BadCount", "BAD以下{0}以下"},
        {MissCount, "MissCount", "MISS{0}以下"},
        {Score, "Score", "Score{0}以上"},
    };
    return table;
}

const RecordTable<QuestBlockMaster>& QuestBlockMaster::Describe()
{
    static const RecordTable<QuestBlockMaster> table{
        "QuestBlockMaster",
        {0, "Id", &QuestBlockMaster::Id},
        {1, "MapPrimaryKey", &QuestBlockMaster::MapPrimaryKey, "QuestMapMaster"},
        {2, "Order", &QuestBlockMaster::Order},
        {3, "ChartPrimaryKey", &QuestBlockMaster::ChartPrimaryKey, "ChartMaster"},
        {4, "ChartSection", &QuestBlockMaster::ChartSection},
        {5, "DeckId", &QuestBlockMaster::DeckId},
        {6, "ClubDeckId", &QuestBlockMaster::ClubDeckId},
        {7, "ConditionType", &QuestBlockMaster::ConditionType},
        {8, "ConditionValue", &QuestBlockMaster::ConditionValue},
        {9, "ClubFormationId", &QuestBlockMaster::ClubFormationId},
        {10, "DeckPower", &QuestBlockMaster::DeckPower},
        {11, "OptionPrimaryKey", &QuestBlockMaster::OptionPrimaryKey, "OptionPresetMaster"},
        {12, "AssistOptionPrimaryKey", &QuestBlockMaster::AssistOptionPrimaryKey, "AssistOptionPresetMaster"},
        {13, "FirstRewardsPrimaryKey", &QuestBlockMaster::FirstRewardsPrimaryKey, "RewardMaster"},
        {14, "LoopRewardsPrimaryKey", &QuestBlockMaster::LoopRewardsPrimaryKey, "RewardMaster"},
        {15, "Name", &QuestBlockMaster::Name},
    };
    return table;
}

const QuestMapMaster* QuestBlockMaster::Map() const
{
    return Follow<QuestMapMaster>(MapPrimaryKey);
}

const ChartMaster* QuestBlockMaster::Chart() const
{
    return Follow<ChartMaster>(ChartPrimaryKey);
}

const OptionPresetMaster* QuestBlockMaster::Option() const
{
    return Follow<OptionPresetMaster>(OptionPrimaryKey);
}

const AssistOptionPresetMaster* QuestBlockMaster::AssistOption() const
{
    return Follow<AssistOptionPresetMaster>(AssistOptionPrimaryKey);
}

std::vector<const RewardMaster*> QuestBlockMaster::FirstRewards() const
{
    return Follow<RewardMaster>(FirstRewardsPrimaryKey);
}

std::vector<const RewardMaster*> QuestBlockMaster::LoopRewards() const
{
    return Follow<RewardMaster>(LoopRewardsPrimaryKey);
}

const RecordTable<QuestDeckMaster>& QuestDeckMaster::Describe()
{
    static const RecordTable<QuestDeckMaster> table{
        "QuestDeckMaster",
        {0, "Id", &QuestDeckMaster::Id},
        {1, "Order", &QuestDeckMaster::Order},
        {2, "CardPrimaryKey", &QuestDeckMaster::CardPrimaryKey, "CardMaster"},
        {3, "IllustType", &QuestDeckMaster::IllustType},
    };
    return table;
}

const CardMaster* QuestDeckMaster::Card() const
{
    return Follow<CardMaster>(CardPrimaryKey);
}

const RecordTable<QuestClubDeckMaster>& QuestClubDeckMaster::Describe()
{
    static const RecordTable<QuestClubDeckMaster> table{
        "QuestClubDeckMaster",
        {0, "Id", &QuestClubDeckMaster::Id},
        {1, "SpotPrimaryKey", &QuestClubDeckMaster::SpotPrimaryKey, "ClubItemSpotMaster"},
        {2, "ItemPrimaryKey", &QuestClubDeckMaster::ItemPrimaryKey, "ClubItemMaster"},
        {3, "UseSpecialEffect", &QuestClubDeckMaster::UseSpecialEffect},
    };
    return table;
}

const ClubItemSpotMaster* QuestClubDeckMaster::Spot() const
{
    return Follow<ClubItemSpotMaster>(SpotPrimaryKey);
}

const ClubItemMaster* QuestClubDeckMaster::Item() const
{
    return Follow<ClubItemMaster>(ItemPrimaryKey);
}
