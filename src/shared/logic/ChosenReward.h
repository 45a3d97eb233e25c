#pragma once

#include "shared/objects/Reward.h"

struct RewardMaster;

namespace Shared::Logic {

// What choosing this reward would come to: nothing (Num 0) for a song, film or stamp that the player has.
Objects::Reward ChosenReward(const RewardMaster* reward);

} // namespace Shared::Logic
