#pragma once

#include "features/shop/IAPManagerBase.h"
#include "shared/services/PurchaseRecords.h"

// Sells what can be bought again and again. The store keeps a purchase open until the server has credited it or refused
// it for good, so that none is lost: what was interrupted is delivered before the next purchase.
class ConsumableIAPManager : public IAPManagerBase {
public:
    using Item = std::shared_ptr<Shared::Services::ConsumablePurchaseItem>;

    // How many days before its end a daily box can be bought again, and the alerts about that end begin.
    static constexpr int DailyBoxFirstAlertLeftDay = 5;

    ConsumableIAPManager(std::shared_ptr<StoreListener> storeListener,
                         std::vector<Shared::Services::ConsumablePurchaseItem> items);

    // They change in place when something is bought.
    const std::vector<Item>& Items() const { return _items; }

    // Where a purchase was waiting, that one is delivered, and nothing is bought.
    Task<> PurchaseAsync(std::string productId);
    // Tells whether there were any. The first refusal is thrown once all of them have been tried.
    Task<bool> ConsumePendingProductsAsync();
    // A refusal is told to the player, and then thrown.
    Task<> SendReceiptAsync(StoreProductPtr product);

private:
    Task<> DeliverAsync(StoreProductPtr product, std::string receipt);
    void Update(const Shared::Services::ConsumablePurchaseResponse& reply);
    Shared::Services::ConsumablePurchaseItem* FindItem(int id) const;

    std::vector<Item> _items;
};
