#pragma once

#include "framework/appbase/QZVPopupContentBase.h"
#include "shared/objects/Reward.h"

class RewardListCellWithName;
class RewardListView;

namespace Engine {
class Label;
}

// Tells the player what they have received: one reward large and by name, several in a grid.
class RewardListPopup : public QZVPopupContentBase {
public:
    using Rewards = std::vector<Shared::Objects::Reward>;
    using QZVPopupContentBase::ShowAsync;

    // Done when the popup has been closed, and at once without rewards. Ends as cancelled when the player leaves by a
    // link in it, or what comes next would open over the next screen. `onShow` is called when it has opened.
    static Task<> ShowAsync(PopupText title, PopupText message, Rewards receivedItems,
                            std::function<void(Ref<RewardListPopup>)> onShow = {});

    // Adds up the rewards of the same thing, each at the place of its first.
    static Rewards Merge(const Rewards& rewards);

private:
    Task<> OpenAsync(std::function<void(Ref<RewardListPopup>)> onShow);
    void ShowRewards(Rewards rewards);
    void FitGridTo(std::size_t count);

    Wired<Label> _message{this, "_message"};
    Wired<RewardListView> _itemList{this, "_itemList"};
    Wired<RewardListCellWithName> _singelRewardCell{this, "_singelRewardCell"};
    // The grid is as large as its cells need: this much for each column and row, and once the margin.
    Setting<float> _gridPitch{this, "_gridPitch"};
    Setting<Vector2> _gridMargin{this, "_gridMargin"};
    Setting<Vector2> _mostColumnsAndRows{this, "_mostColumnsAndRows"};
};
