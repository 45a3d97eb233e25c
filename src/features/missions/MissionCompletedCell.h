#pragma once

#include "master/missions/IMissionDetail.h"
#include "ui/scrolling/HorizontalSlidingView.h"

class RewardIcon;

namespace Engine {
class Label;
}

// The notice of one cleared mission or achievement, with its first reward.
class MissionCompletedCell : public HorizontalSlidingCell {
public:
    void Initialize(const IMissionDetail& item);

protected:
    Task<> WaitStandbyAnimationAsync(CancelToken token) override;

private:
    Wired<Label> _groupText{this, "_groupText"};
    Wired<Label> _titleText{this, "_titleText"};
    Wired<RewardIcon> _rewardIcon{this, "_rewardIcon"};
    Wired<Node> _checkMark{this, "_checkMark"};
    Wired<Node> _whereToGetIt{this, "_whereToGetIt"};
};

class MissionCompletedView : public HorizontalSlidingView<MissionCompletedCell, IMissionDetail> {};
