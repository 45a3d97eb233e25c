#include "master/cards/CardGrowthMasters.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<CardExpMaster> cardExpRegistration;
static const MasterRegistration<LimitBreakItemMaster> limitBreakItemRegistration;
static const MasterRegistration<CardStackItemMaster> cardStackItemRegistration;
static const MasterRegistration<CardAffectionRewardMaster> cardAffectionRewardRegistration;

const RecordTable<CardExpMaster>& CardExpMaster::Describe()
{
    static const RecordTable<CardExpMaster> table{
        "CardExpMaster",
        {0, "Level", &CardExpMaster::Level},
        {1, "TotalExp", &CardExpMaster::TotalExp},
    };
    return table;
}

const RecordTable<LimitBreakItemMaster>& LimitBreakItemMaster::Describe()
{
    static const RecordTable<LimitBreakItemMaster> table{
        "LimitBreakItemMaster",
        {0, "Id", &LimitBreakItemMaster::Id},
        {1, "RarityPrimaryKey", &LimitBreakItemMaster::RarityPrimaryKey, "RarityMaster"},
        {2, "AttributePrimaryKey", &LimitBreakItemMaster::AttributePrimaryKey, "AttributeMaster"},
        {3, "LimitBreakCount", &LimitBreakItemMaster::LimitBreakCount},
        {4, "StockPrimaryKey", &LimitBreakItemMaster::StockPrimaryKey, "StockMaster"},
        {5, "Amount", &LimitBreakItemMaster::Amount},
    };
    return table;
}

const RarityMaster* LimitBreakItemMaster::Rarity() const
{
    return Follow<RarityMaster>(RarityPrimaryKey);
}

const AttributeMaster* LimitBreakItemMaster::Attribute() const
{
    return Follow<AttributeMaster>(AttributePrimaryKey);
}

const StockMaster* LimitBreakItemMaster::Stock() const
{
    return Follow<StockMaster>(StockPrimaryKey);
}

const RecordTable<CardStackItemMaster>& CardStackItemMaster::Describe()
{
    static const RecordTable<CardStackItemMaster> table{
        "CardStackItemMaster",
        {0, "Id", &CardStackItemMaster::Id},
        {1, "StackCount", &CardStackItemMaster::StackCount},
        {2, "AttributeId", &CardStackItemMaster::AttributeId},
        {3, "CharacterId", &CardStackItemMaster::CharacterId},
        {4, "RarityId", &CardStackItemMaster::RarityId},
        {5, "StockPrimaryKey", &CardStackItemMaster::StockPrimaryKey, "StockMaster"},
        {6, "Amount", &CardStackItemMaster::Amount},
    };
    return table;
}

const StockMaster* CardStackItemMaster::Stock() const
{
    return Follow<StockMaster>(StockPrimaryKey);
}

const RecordTable<CardAffectionRewardMaster>& CardAffectionRewardMaster::Describe()
{
    static const RecordTable<CardAffectionRewardMaster> table{
        "CardAffectionRewardMaster",
        {0, "Id", &CardAffectionRewardMaster::Id},
        {1, "AttributeId", &CardAffectionRewardMaster::AttributeId},
        {2, "CharacterId", &CardAffectionRewardMaster::CharacterId},
        {3, "RarityId", &CardAffectionRewardMaster::RarityId},
        {4, "Affection", &CardAffectionRewardMaster::Affection},
        {5, "Category", &CardAffectionRewardMaster::Category},
        {6, "RewardId", &CardAffectionRewardMaster::RewardId},
        {7, "Amount", &CardAffectionRewardMaster::Amount},
    };
    return table;
}

namespace CardAffectionRewardMasterExtensions {

int GetLevelFromAffection(Track masters, int affection)
{
    if (masters.empty())
        return 0;
    const int lastListedLevel = static_cast<int>(masters.size()) - 1;
    for (int level = 0; level < lastListedLevel; ++level) {
        if (affection < masters[level]->Affection)
            return level;
    }
    const int perLevel = masters.back()->Affection;
    const int beyond = affection - GetAffectionFromLevel(masters, lastListedLevel);
    return lastListedLevel + (perLevel == 0 ? 0 : beyond / perLevel);
}

int GetAffectionFromLevel(Track masters, int level)
{
    if (level <= 0 || masters.empty())
        return 0;
    const int lastListedLevel = static_cast<int>(masters.size()) - 1;
    if (level <= lastListedLevel)
        return masters[level - 1]->Affection;
    return GetAffectionFromLevel(masters, lastListedLevel) + masters.back()->Affection * (level - lastListedLevel);
}

std::vector<LevelUpReward> GetLevelUpRewards(Track masters, int beforeLevel, int afterLevel)
{
    if (masters.empty())
        return {};
    const int last = static_cast<int>(masters.size()) - 1;
    std::vector<LevelUpReward> rewards;
    for (int level = std::max(beforeLevel, 0); level < afterLevel; ++level)
        rewards.push_back({.IsLoop = level >= last, .Reward = masters[std::min(level, last)]});
    return rewards;
}

} // namespace CardAffectionRewardMasterExtensions
