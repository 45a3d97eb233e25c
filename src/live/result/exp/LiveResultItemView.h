#pragma once

#include "live/result/exp/LiveResultExpSlideInPanelBase.h"

class LiveResultItemCell;
struct LiveResultData;

// The items that a live has dropped. They lie face down and are turned over one by one.
class LiveResultItemView : public LiveResultExpSlideInPanelBase {
public:
    static constexpr int IntervalMilliSeconds = 50;

    // Call it only once.
    void SetData(const LiveResultData& data);
    Task<> AnimateAsync();

private:
    Wired<LiveResultItemCell> _cellBase{this, "_cellBase"};
    Wired<Node> _noDrops{this, "_noDrops"};
    Wired<Node> _rewardsOnMap{this, "_rewardsOnMap"};
    std::vector<Ref<LiveResultItemCell>> _cells;
};
