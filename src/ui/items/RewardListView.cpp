#include "ui/items/RewardListView.h"

REGISTER_COMPONENT(RewardListCell);
REGISTER_COMPONENT(RewardListCellWithName, RewardListCell);
REGISTER_COMPONENT(RewardListView);

void RewardListCell::UpdateData(const Shared::Objects::Reward& data)
{
    // The handler is added again for each reward, because OnClick() may return a different Event object for each
    // reward, and SetIconAsync() may remove the handlers.
    _iconClicks.End();
    _rewardIcon->SetIconAsync(data).Forget();
    _iconClicks = _rewardIcon->OnClick().Add(this, [this] { _onSelected.Invoke(); });
}

void RewardListCellWithName::UpdateData(const Shared::Objects::Reward& data)
{
    RewardListCell::UpdateData(data);
    _itemName->SetText(data.NameAndNum());
}
