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
    // Whether any of the rewards `ids` gives the thing with this category and id. Ignores ids that have no row, so that
    // one wrong id in a table does not make the caller fail.
    static bool AnyGives(const std::vector<int>& ids, RewardCategory category, int rewardId);

    int PrimaryKey() const { return Id; }
    static const RecordTable<RewardMaster>& Describe();
};
