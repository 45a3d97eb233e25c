#pragma once

#include "shared/objects/Reward.h"

struct RewardMaster;

namespace Shared::Logic {

// Returns what the player would get by choosing this reward. For a song, video or stamp that the player already owns,
// Num is 0.
Objects::Reward ChosenReward(const RewardMaster* reward);

} // namespace Shared::Logic
