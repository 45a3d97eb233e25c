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
    // Whether one of the rewards with these ids gives this thing. It is meant for searches through many rows, so an id
    // without a reward is skipped and not an error.
    static bool AnyGives(const std::vector<int>& ids, RewardCategory category, int rewardId);

    int PrimaryKey() const { return Id; }
    static const RecordTable<RewardMaster>& Describe();
};
