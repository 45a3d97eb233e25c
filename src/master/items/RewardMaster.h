#pragma once

#include "master/MasterBase.h"
#include "shared/objects/Reward.h"

// A reward to which other tables refer by its id.
struct RewardMaster : MasterBase<int, RewardMaster> {
    int Id = 0;
    RewardCategory Category{};
    int RewardId = 0;
    int Amount = 0;

    Shared::Objects::Reward ToReward() const { return {Category, RewardId, Amount}; }
    // Whether any of the rewards `ids` gives the thing with this category and id. Skips ids that have no row. Get()
    // would throw for them, and one wrong id would end the caller's search through many rows.
    static bool AnyGives(const std::vector<int>& ids, RewardCategory category, int rewardId);

    int PrimaryKey() const { return Id; }
    static const RecordTable<RewardMaster>& Describe();
};
