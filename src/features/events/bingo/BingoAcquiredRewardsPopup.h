#pragma once

#include "core/OrderedMap.h"
#include "framework/appbase/QZVPopupContentBase.h"

class RewardWithName;

// What one draw has brought, by the kind of its cause.
class BingoAcquiredRewardsPopup : public QZVPopupContentBase {
public:
    // Ids of BingoRewardMaster, and how often each was won.
    Task<> ShowAsync(OrderedMap<int, int> rewards);

private:
    using QZVPopupContentBase::ShowAsync;

    // Both by BingoRewardCategory.
    WiredList<Node> _sections{this, "_sections"};
    WiredList<Node> _rewardsContainers{this, "_rewardsContainers"};
    Wired<RewardWithName> _rewardViewBase{this, "_rewardViewBase"};
};
