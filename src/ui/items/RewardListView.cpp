#include "ui/items/RewardListView.h"

REGISTER_COMPONENT(RewardListCell);
REGISTER_COMPONENT(RewardListCellWithName, RewardListCell);
REGISTER_COMPONENT(RewardListView);

void RewardListCell::UpdateData(const Shared::Objects::Reward& data)
{
    // SetIconAsync may remove the handlers of the click event, or change to another event. So the handler is added anew
    // for each reward.
    _iconClicks.End();
    _rewardIcon->SetIconAsync(data).Forget();
    _iconClicks = _rewardIcon->OnClick().Add(this, [this] { _onSelected.Invoke(); });
}

void RewardListCellWithName::UpdateData(const Shared::Objects::Reward& data)
{
    RewardListCell::UpdateData(data);
    _itemName->SetText(data.NameAndNum());
}
