#pragma once

#include "core/OrderedMap.h"
#include "framework/appbase/QZVPopupContentBase.h"

class RewardWithName;

// Lists the rewards that a draw has brought, grouped by what they are for: a completed line, a number on the card, or a
// complete card.
class BingoAcquiredRewardsPopup : public QZVPopupContentBase {
public:
    // `rewards` contains ids of BingoRewardMaster, and how often the player has won each of them.
    Task<> ShowAsync(OrderedMap<int, int> rewards);

private:
    using QZVPopupContentBase::ShowAsync;

    // The next two lists are indexed by BingoRewardCategory.
    WiredList<Node> _sections{this, "_sections"};
    WiredList<Node> _rewardsContainers{this, "_rewardsContainers"};
    Wired<RewardWithName> _rewardViewBase{this, "_rewardViewBase"};
};
