#pragma once

#include "shared/objects/Reward.h"

struct RewardMaster;

namespace Shared::Logic {

// Returns what the player would get by choosing this reward. Num is 0 for a song, film or stamp that the player owns.
Objects::Reward ChosenReward(const RewardMaster* reward);

} // namespace Shared::Logic
