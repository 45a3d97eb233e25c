#pragma once

#include "engine/text/Label.h"
#include "shared/objects/MissionTypes.h"

class MileageRankIcon;
class MileageRewardView;

// Shows a mileage rank, how long it is valid, and its rewards. A layout may leave out any of the three.
class MileageCommonView : public Component {
public:
    // Call this once. With `isPeriod`, the text tells until when the rank is valid, as for this month's rank. Otherwise
    // it tells from when the rank is valid, as for next month's.
    void Render(MileageRank rank, bool isPeriod);

private:
    Wired<MileageRankIcon> _icon{this, "_icon", Optional};
    Wired<Label> _period{this, "_period", Optional};
    Wired<MileageRewardView> _reward{this, "_reward", Optional};
};
