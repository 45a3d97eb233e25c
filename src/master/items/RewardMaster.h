#pragma once

#include "master/MasterBase.h"
#include "shared/objects/Reward.h"

// A reward that other tables list by its id.
struct RewardMaster : MasterBase<int, RewardMaster> {
    int Id = 0;
    RewardCategory Category{};
    int RewardId = 0;
    int Amount = 0;

    Shared::Objects::Reward ToReward() const { return {Category, RewardId, Amount}; }
    // Whether one of the rows with these ids gives that thing. It is for searches, so an id without a row does not
    // fail.
    static bool AnyGives(const std::vector<int>& ids, RewardCategory category, int rewardId);

    int PrimaryKey() const { return Id; }
    static const RecordTable<RewardMaster>& Describe();
};
