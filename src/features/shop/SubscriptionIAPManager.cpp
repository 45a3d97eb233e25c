#include "features/shop/SubscriptionIAPManager.h"

#include "net/ApiClient.h"
#include "shared/api/IPurchaseService.h"

using namespace Shared::Services;

Task<std::optional<Date>> SubscriptionIAPManager::GetExpireAtAsync(int id)
{
    const auto subscriptions =
        co_await ApiClient::Create<IPurchaseService>().GetOrUpdateSubscriptionLimitAsync(std::nullopt);
    const SubscriptionResponse* subscription = subscriptions.Find(id);
    co_return subscription ? subscription->ExpireAt : std::nullopt;
}
