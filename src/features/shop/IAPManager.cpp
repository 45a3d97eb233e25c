#include "features/shop/IAPManager.h"

#include "features/shop/ConsumableIAPManager.h"
#include "features/shop/StoreListener.h"
#include "features/shop/SubscriptionIAPManager.h"
#include "framework/PerLogin.h"
#include "master/items/ChargeLimitMaster.h"
#include "net/ApiClient.h"
#include "shared/api/IPurchaseService.h"

using namespace Shared::Services;

namespace {

PerLogin<std::shared_ptr<IAPManager>> current;

std::vector<ProductDefinition> StoreProductsOf(const PurchaseItems& items)
{
    std::vector<ProductDefinition> products;
    for (const ConsumablePurchaseItem& item : items.Consumables)
        products.push_back({item.ProductId, ProductType::Consumable});
    for (const SubscriptionPurchaseItem& item : items.Subscriptions)
        products.push_back({item.ProductId, ProductType::Subscription});
    return products;
}

// Starts the store. A failure is ignored, because it is thrown again when the player wants to buy or restore something.
Task<> StartStoreAsync(std::shared_ptr<StoreListener> listener, std::vector<ProductDefinition> products)
{
    co_await Outcome(listener->InitializeAsync(std::move(products)));
}

} // namespace

Task<std::shared_ptr<IAPManager>> IAPManager::GetInstanceAsync(bool forceUpdate)
{
    if (*current && !forceUpdate)
        co_return *current;
    PurchaseItems items = co_await ApiClient::Create<IPurchaseService>().GetListAsync();
    std::vector<ProductDefinition> products = StoreProductsOf(items);
    const auto manager = std::make_shared<IAPManager>(std::move(items));
    StartStoreAsync(manager->_storeListener, std::move(products)).Forget();
    *current = manager;
    co_return manager;
}

IAPManager::IAPManager(PurchaseItems items)
    : _storeListener(std::make_shared<StoreListener>()),
      _consumable(std::make_shared<ConsumableIAPManager>(_storeListener, std::move(items.Consumables))),
      _subscription(std::make_shared<SubscriptionIAPManager>(_storeListener, std::move(items.Subscriptions))),
      _chargeData(items.Charge)
{
}

int IAPManager::ChargeLimit() const
{
    return ChargeLimitMaster::GetChargeLimitYen(_chargeData.value().Age);
}

std::string IAPManager::ChargeLimitInfo() const
{
    return ChargeLimitMaster::GetChargeLimitInfo(_chargeData.value().Age);
}
