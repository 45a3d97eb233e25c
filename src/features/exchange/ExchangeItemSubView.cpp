#include "features/exchange/ExchangeItemSubView.h"

#include "master/items/ExchangeMaster.h"

REGISTER_COMPONENT(ExchangeItemSubView);

void ExchangeItemSubView::UpdateData(const ExchangeItemMaster* master)
{
    const ExchangeMaster* shop = master->Exchange();
    const Shared::Objects::Reward reward = master->ToReward();
    _secretIcon->SetActive(shop->IsSecret);
    _icon->SetActive(!shop->IsSecret);
    if (!shop->IsSecret)
        _icon->SetIconAsync(reward).Forget();
    _name->SetText(shop->IsSecret ? shop->SecretName : reward.NameAndNum());
}
