#pragma once

#include "features/shop/IAPManagerBase.h"
#include "shared/services/PurchaseRecords.h"

// Sells products that can be bought again and again, such as diamonds. The store keeps each purchase open until the
// server has credited it or refused it for good. So a purchase that was interrupted is not lost: it is delivered before
// the next one.
class ConsumableIAPManager : public IAPManagerBase {
public:
    using Item = std::shared_ptr<Shared::Services::ConsumablePurchaseItem>;

    // A daily box can be bought again when it has at most this many days left. From then on, the home screen also shows
    // alerts about its end.
    static constexpr int DailyBoxFirstAlertLeftDay = 5;

    ConsumableIAPManager(std::shared_ptr<StoreListener> storeListener,
                         std::vector<Shared::Services::ConsumablePurchaseItem> items);

    // After a purchase, the counts and dates in these items are updated in place.
    const std::vector<Item>& Items() const { return _items; }

    // If an earlier purchase is still open, delivers it instead, and buys nothing.
    Task<> PurchaseAsync(std::string productId);
    // Delivers the purchases that are still open, and returns whether there were any. When the server refuses some of
    // them, the first refusal is thrown once all have been tried.
    Task<bool> ConsumePendingProductsAsync();
    // Sends the receipt of a purchase to the server. If the server refuses the receipt, tells the player why, and then
    // throws the refusal.
    Task<> SendReceiptAsync(StoreProductPtr product);

private:
    Task<> DeliverAsync(StoreProductPtr product, std::string receipt);
    void Update(const Shared::Services::ConsumablePurchaseResponse& reply);
    Shared::Services::ConsumablePurchaseItem* FindItem(int id) const;

    std::vector<Item> _items;
};
