#include "ui/items/RewardListView.h"

REGISTER_COMPONENT(RewardListCell);
REGISTER_COMPONENT(RewardListCellWithName, RewardListCell);
REGISTER_COMPONENT(RewardListView);

void RewardListCell::UpdateData(const Shared::Objects::Reward& data)
{
    // OnClick() may return another event for another reward, and SetIconAsync() may remove the handlers. So the handler
    // is added again for each reward.
    _iconClicks.End();
    _rewardIcon->SetIconAsync(data).Forget();
    _iconClicks = _rewardIcon->OnClick().Add(this, [this] { _onSelected.Invoke(); });
}

void RewardListCellWithName::UpdateData(const Shared::Objects::Reward& data)
{
    RewardListCell::UpdateData(data);
    _itemName->SetText(data.NameAndNum());
}
