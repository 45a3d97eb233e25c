#include "shared/logic/ChosenReward.h"

#include "master/items/RewardMaster.h"
#include "shared/Player.h"

Shared::Objects::Reward Shared::Logic::ChosenReward(const RewardMaster* master)
{
    Objects::Reward reward = master->ToReward();
    const Objects::Inventory& owned = Player::Data->Inventory;
    if ((reward.Category == RewardCategory::Music && owned.Musics.contains(reward.Id))
        || (reward.Category == RewardCategory::Movie && owned.Movies.contains(reward.Id))
        || (reward.Category == RewardCategory::Stamp && owned.Stamps.contains(reward.Id)))
        reward.Num = 0;
    return reward;
}
