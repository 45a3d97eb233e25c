#pragma once

#include "engine/text/Label.h"

class RewardIcon;
struct CardAffectionRewardMaster;

class AffectionRewardCellView : public Component {
public:
    // `isLoopReward` is true for the last reward. The player gets it again and again, so it is never marked as
    // received.
    void SetData(int cardAffection, const CardAffectionRewardMaster* rewardMaster, bool isLoopReward);

private:
    Wired<Label> _affection{this, "_affection"};
    Wired<RewardIcon> _icon{this, "_icon"};
    Wired<Node> _received{this, "_received"};
};
