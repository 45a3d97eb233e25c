#pragma once

#include "engine/text/Label.h"
#include "shared/objects/MissionTypes.h"

class MileageRankIcon;
class MileageRewardView;

// Shows a mileage rank, how long it is valid, and its rewards. A layout may leave out any of the three.
class MileageCommonView : public Component {
public:
    // Call this once. With `isPeriod`, the text tells when the rank ends, which suits this month's rank. Without it,
    // the text tells when the rank begins, which suits next month's rank.
    void Render(MileageRank rank, bool isPeriod);

private:
    Wired<MileageRankIcon> _icon{this, "_icon", Optional};
    Wired<Label> _period{this, "_period", Optional};
    Wired<MileageRewardView> _reward{this, "_reward", Optional};
};
