#pragma once

#include "engine/text/Label.h"
#include "shared/objects/MissionTypes.h"

class RewardIcon;

// What a mileage rank gets for logging in, day by day.
class MileageRewardView : public Component {
public:
    // Call it once.
    void Render(MileageRank rank);

private:
    Wired<RewardIcon> _iconBase{this, "_iconBase"};
    Wired<Label> _notFoundText{this, "_notFoundText"}; // its text takes the rank's name as {0}
};
