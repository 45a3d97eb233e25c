#pragma once

#include "engine/text/Label.h"
#include "shared/objects/MissionTypes.h"

class MileageRankIcon;
class MileageRewardView;

// A mileage rank with its term and its rewards, as far as the layout has a place for them.
class MileageCommonView : public Component {
public:
    // With `isPeriod` the rank holds until the update day, otherwise from then on. Call it once.
    void Render(MileageRank rank, bool isPeriod);

private:
    Wired<MileageRankIcon> _icon{this, "_icon", Optional};
    Wired<Label> _period{this, "_period", Optional};
    Wired<MileageRewardView> _reward{this, "_reward", Optional};
};
