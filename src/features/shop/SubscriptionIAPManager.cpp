#include "features/shop/SubscriptionIAPManager.h"

#include "net/ApiClient.h"
#include "shared/api/IPurchaseService.h"
#include "shared/consts/Consts.h"
#include "shared/helpers/DateTimeHelper.h"

using namespace Shared::Services;

Task<std::optional<Date>> SubscriptionIAPManager::GetExpireAtAsync(int id)
{
    const auto subscriptions =
        co_await ApiClient::Create<IPurchaseService>().GetOrUpdateSubscriptionLimitAsync(std::nullopt);
    const SubscriptionResponse* subscription = subscriptions.Find(id);
    co_return subscription ? subscription->ExpireAt : std::nullopt;
}

Task<bool> SubscriptionIAPManager::IsSubscribedAsync(int id)
{
    const std::optional<Date> expireAt = co_await GetExpireAtAsync(id);
    co_return expireAt > DateTimeHelper::Now();
}

Task<bool> SubscriptionIAPManager::IsSubscribedLivePassAsync()
{
    return IsSubscribedAsync(Shared::Consts::PurchaseConsts::LivePassId);
}

Task<bool> SubscriptionIAPManager::IsSubscribedR2XPassAsync()
{
    return IsSubscribedAsync(Shared::Consts::PurchaseConsts::R2XPassId);
}
