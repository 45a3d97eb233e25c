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

bool RewardMaster::AnyGives(const std::vector<int>& ids, RewardCategory category, int rewardId)
{
    return std::ranges::any_of(ids, [&](int id) {
        const RewardMaster* reward = GetOrDefault(id);
        return reward && reward->Category == category && reward->RewardId == rewardId;
    });
}
