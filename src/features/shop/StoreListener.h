#pragma once

#include "core/OrderedMap.h"
#include "engine/services/PurchaseStore.h"
#include "engine/tasks/Completion.h"

#include <set>

namespace ProductExtensions {

// What the server is sent, unread. Nothing for a product without a receipt, and for none.
std::optional<std::string> GetSendableReceipt(const StoreProductPtr& product);

} // namespace ProductExtensions

// Makes the store's answers into tasks, and knows the purchases that the server has not yet heard of. These stay open
// at the store, which hands them over at every start until they are confirmed. Each purchase manager has its own.
class StoreListener : public PurchaseListener, public std::enable_shared_from_this<StoreListener> {
public:
    // Done, or failed with IAPInitializationFailureException, as InitializeTask is.
    Task<> InitializeAsync(std::vector<ProductDefinition> products);
    Task<> InitializeTask() const { return _initialized.Get(); }

    // Consumables that were paid in an earlier run, or unasked.
    std::vector<StoreProductPtr> PendingProducts() const { return _pendingProducts.Values(); }
    // Null until the store has started, and for an unknown id.
    StoreProductPtr GetProduct(std::string_view productId) const;

    // Gives the product with its receipt. The purchase stays open until it is confirmed. Fails with one of the
    // exceptions of StoreExceptions.h. A purchase that still waits is cancelled by the next.
    Task<StoreProductPtr> PurchaseAsync(std::string productId);
    void CancelPurchase() { _purchase.Cancel(); }

    // The server has credited it. Counts as revenue, once.
    void ConfirmPendingPurchase(const StoreProductPtr& product);
    // It was taken back, so nobody has earned anything.
    void CloseCancelledPurchase(const StoreProductPtr& product);
    // The server could not be told. It waits for the next delivery.
    void KeepPending(const StoreProductPtr& product);
    // Leaves it open, for the next listener.
    void SetAside(const StoreProductPtr& product);

    // Has the store hand over again what the player has bought. Gives up after a while, without an error.
    Task<> RestoreAsync();

private:
    void OnStarted() override;
    void OnStartFailed(StoreStartFailure reason) override;
    void OnPurchased(const StoreProductPtr& product) override;
    void OnPurchaseFailed(const StoreProductPtr& product, PurchaseFailure reason) override;
    void OnPurchaseDeferred(const StoreProductPtr& product) override;

    Task<> FinishStartAsync();

    OrderedMap<std::string, StoreProductPtr> _pendingProducts; // by product id
    std::set<std::string> _setAside;                           // transaction ids
    StoreProductPtr _purchasingProduct;
    bool _hasStarted = false;
    Completion<> _initialized;
    Completion<StoreProductPtr> _purchase;
};
