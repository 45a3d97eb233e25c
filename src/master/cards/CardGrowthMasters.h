#pragma once

#include <span>

#include "master/MasterBase.h"
#include "master/cards/RarityMaster.h"
#include "master/items/StockMaster.h"
#include "shared/objects/Reward.h"

// The experience that a card's level needs.
struct CardExpMaster : MasterBase<int, CardExpMaster> {
    int Level = 0;
    int TotalExp = 0;

    int PrimaryKey() const { return Level; }
    static const RecordTable<CardExpMaster>& Describe();
};

// One of the items that a limit break costs.
struct LimitBreakItemMaster : MasterBase<int, LimitBreakItemMaster> {
    int Id = 0;
    int RarityPrimaryKey = 0;
    int AttributePrimaryKey = 0;
    int LimitBreakCount = 0; // the count that the step reaches
    int StockPrimaryKey = 0;
    int Amount = 0;

    const RarityMaster* Rarity() const;
    const AttributeMaster* Attribute() const;
    const StockMaster* Stock() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<LimitBreakItemMaster>& Describe();
};

// One of the items that a stack costs. Of count, attribute, character and rarity, 0 means any.
struct CardStackItemMaster : MasterBase<int, CardStackItemMaster> {
    int Id = 0;
    int StackCount = 0; // the count that the step reaches
    int AttributeId = 0;
    int CharacterId = 0;
    int RarityId = 0;
    int StockPrimaryKey = 0;
    int Amount = 0;

    const StockMaster* Stock() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<CardStackItemMaster>& Describe();
};

// One step of a card's track of affection. Of attribute, character and rarity, 0 means any.
struct CardAffectionRewardMaster : MasterBase<int, CardAffectionRewardMaster> {
    int Id = 0;
    int AttributeId = 0;
    int CharacterId = 0;
    int RarityId = 0;
    int Affection = 0; // the total for this step; in a track's last row, what each further level needs
    RewardCategory Category{};
    int RewardId = 0;
    int Amount = 0;

    int PrimaryKey() const { return Id; }
    static const RecordTable<CardAffectionRewardMaster>& Describe();
};

namespace CardAffectionRewardMasterExtensions {

// The rows of one card, ordered by id. The last one repeats for ever.
using Track = std::span<const CardAffectionRewardMaster* const>;

struct LevelUpReward {
    bool IsLoop = false;
    const CardAffectionRewardMaster* Reward = nullptr;
};

int GetLevelFromAffection(Track masters, int affection);
int GetAffectionFromLevel(Track masters, int level);
std::vector<LevelUpReward> GetLevelUpRewards(Track masters, int beforeLevel, int afterLevel);

} // namespace CardAffectionRewardMasterExtensions
