#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/Reward.h"

class RewardListCellWithName;
class RewardListView;

namespace Engine {
class Label;
}

// Shows the player the rewards that they have received. A single reward is shown large and with its name, several
// rewards are shown in a grid.
class RewardListPopup : public QZVPopupContentBase {
public:
    using Rewards = std::vector<Shared::Objects::Reward>;
    using QZVPopupContentBase::ShowAsync;

    // The task ends when the popup has been closed, or at once when there are no rewards. If the player follows a link
    // in the popup to another screen, the task is cancelled. So the caller does not go on and open its next popup over
    // that screen. `onShow` is called when the popup has opened.
    static Task<> ShowAsync(PopupText title, PopupText message, Rewards receivedItems,
                            std::function<void(Ref<RewardListPopup>)> onShow = {});

    // Combines rewards of the same item into one, at the position of the first.
    static Rewards Merge(const Rewards& rewards);

private:
    Task<> OpenAsync(std::function<void(Ref<RewardListPopup>)> onShow);
    void ShowRewards(Rewards rewards);
    void FitGridTo(std::size_t count);

    Wired<Label> _message{this, "_message"};
    Wired<RewardListView> _itemList{this, "_itemList"};
    Wired<RewardListCellWithName> _singelRewardCell{this, "_singelRewardCell"};
    // The size of the grid is `_gridPitch` for each column and row, plus `_gridMargin`.
    Setting<float> _gridPitch{this, "_gridPitch"};
    Setting<Vector2> _gridMargin{this, "_gridMargin"};
    Setting<Vector2> _mostColumnsAndRows{this, "_mostColumnsAndRows"};
};
