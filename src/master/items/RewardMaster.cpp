#include "master/items/RewardMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<RewardMaster> rewardRegistration;

const RecordTable<RewardMaster>& RewardMaster::Describe()
{
    static const RecordTable<RewardMaster> table{
        "RewardMaster",
        {0, "Id", &RewardMaster::Id},
        {1, "Category", &RewardMaster::Category},
        {2, "RewardId", &RewardMaster::RewardId},
        {3, "Amount", &RewardMaster::Amount},
    };
    return table;
}
