#pragma once

#include "engine/text/Label.h"

class RewardIcon;
struct CardAffectionRewardMaster;

// One step of a card's track of affection.
class AffectionRewardCellView : public Component {
public:
    // The last step comes again and again, so it is never marked as received.
    void SetData(int cardAffection, const CardAffectionRewardMaster* rewardMaster, bool isLoopReward);

private:
    Wired<Label> _affection{this, "_affection"};
    Wired<RewardIcon> _icon{this, "_icon"};
    Wired<Node> _received{this, "_received"};
};
