#include "features/shop/SubscriptionIAPManager.h"
#include "shared/Player.h"
#include "shared/consts/Consts.h"

Task<> Player::UpdateLivePassExpireAtAsync()
{
    LivePassExpireAt = co_await SubscriptionIAPManager::GetExpireAtAsync(Shared::Consts::PurchaseConsts::LivePassId);
}
