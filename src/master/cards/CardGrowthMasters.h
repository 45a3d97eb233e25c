#pragma once

#include <span>

#include "master/MasterBase.h"
#include "master/cards/RarityMaster.h"
#include "master/items/StockMaster.h"
#include "shared/objects/Reward.h"

struct CardExpMaster : MasterBase<int, CardExpMaster> {
    int Level = 0;
    int TotalExp = 0;

    int PrimaryKey() const { return Level; }
    static const RecordTable<CardExpMaster>& Describe();
};

// One of the items that a limit break costs, for the cards of one rarity and attribute.
struct LimitBreakItemMaster : MasterBase<int, LimitBreakItemMaster> {
    int Id = 0;
    int RarityPrimaryKey = 0;
    int AttributePrimaryKey = 0;
    int LimitBreakCount = 0; // the card's LimitBreakCount after the limit break
    int StockPrimaryKey = 0;
    int Amount = 0;

    const RarityMaster* Rarity() const;
    const AttributeMaster* Attribute() const;
    const StockMaster* Stock() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<LimitBreakItemMaster>& Describe();
};

// One of the items that it costs to stack a card, in addition to the spare copy. A StackCount, AttributeId, CharacterId
// or RarityId of 0 means any.
struct CardStackItemMaster : MasterBase<int, CardStackItemMaster> {
    int Id = 0;
    int StackCount = 0; // the card's StackCount after the stacking
    int AttributeId = 0;
    int CharacterId = 0;
    int RarityId = 0;
    int StockPrimaryKey = 0;
    int Amount = 0;

    const StockMaster* Stock() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<CardStackItemMaster>& Describe();
};

// A reward for the affection that a card has gained. An AttributeId, CharacterId or RarityId of 0 means any.
struct CardAffectionRewardMaster : MasterBase<int, CardAffectionRewardMaster> {
    int Id = 0;
    int AttributeId = 0;
    int CharacterId = 0;
    int RarityId = 0;
    // The total affection with which players get the reward. The last reward for a card is different: players get it
    // again and again, each time after gaining this much more affection.
    int Affection = 0;
    RewardCategory Category{};
    int RewardId = 0;
    int Amount = 0;

    int PrimaryKey() const { return Id; }
    static const RecordTable<CardAffectionRewardMaster>& Describe();
};

namespace CardAffectionRewardMasterExtensions {

// All affection rewards of one card, ordered by id. Each affection level brings the next reward. After the last reward,
// every further level brings this reward again.
using Track = std::span<const CardAffectionRewardMaster* const>;

struct LevelUpReward {
    bool IsLoop = false;
    const CardAffectionRewardMaster* Reward = nullptr;
};

int GetLevelFromAffection(Track masters, int affection);
int GetAffectionFromLevel(Track masters, int level);
std::vector<LevelUpReward> GetLevelUpRewards(Track masters, int beforeLevel, int afterLevel);

} // namespace CardAffectionRewardMasterExtensions
