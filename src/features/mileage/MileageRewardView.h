#pragma once

#include "engine/text/Label.h"
#include "shared/objects/MissionTypes.h"

class RewardIcon;

// Shows what a player with this mileage rank gets for logging in, one reward for each day.
class MileageRewardView : public Component {
public:
    // Call this only once for each view, because each call adds the rewards again.
    void Render(MileageRank rank);

private:
    Wired<RewardIcon> _iconBase{this, "_iconBase"};
    Wired<Label> _notFoundText{this, "_notFoundText"}; // in its text, {0} stands for the name of the rank
};
