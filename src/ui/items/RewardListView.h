#pragma once

#include "ui/items/RewardIcon.h"
#include "ui/lists/SelectableVerticalGridListManager.h"

class RewardListCell : public SelectableListItemViewBase<Shared::Objects::Reward> {
public:
    void UpdateData(const Shared::Objects::Reward& data) override;
    Event<>& OnSelected() override { return _onSelected; }

private:
    Wired<RewardIcon> _rewardIcon{this, "_rewardIcon"};
    Event<> _onSelected;
    Subscription _iconClicks;
};

class RewardListCellWithName : public RewardListCell {
public:
    void UpdateData(const Shared::Objects::Reward& data) override;

private:
    Wired<Label> _itemName{this, "_itemName"};
};

class RewardListView : public SelectableVerticalGridListManager<RewardListCell, Shared::Objects::Reward> {};
