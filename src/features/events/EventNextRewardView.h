#pragma once

#include "engine/text/Label.h"
#include "live/result/LiveResultAnimationPanelBase.h"

class RewardIcon;
struct EventAggregationBaseMaster;

class EventNextRewardView : public LiveResultAnimationPanelBase {
public:
    void SetData(const EventAggregationBaseMaster* aggregation, int points);

private:
    Wired<Node> _progress{this, "_progress"};
    Wired<Node> _complete{this, "_complete"};
    Wired<Label> _nextRewardStillNeededPoints{this, "_nextRewardStillNeededPoints"};
    Wired<Label> _nextRewardName{this, "_nextRewardName"};
    Wired<RewardIcon> _nextRewardIcon{this, "_nextRewardIcon"};
    Wired<Node> _eventFinishedObject{this, "_eventFinishedObject", Optional};
};
