#pragma once

#include "master/MasterBase.h"
#include "shared/objects/Reward.h"

// A reward that other tables list by its id.
struct RewardMaster : MasterBase<int, RewardMaster> {
    int Id = 0;
    RewardCategory Category{};
    int RewardId = 0;
    int Amount = 0;

    int PrimaryKey() const { return Id; }
    static const RecordTable<RewardMaster>& Describe();
};
