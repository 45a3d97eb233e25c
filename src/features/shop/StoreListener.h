#pragma once

#include "core/OrderedMap.h"
#include "engine/services/PurchaseStore.h"
#include "engine/tasks/Completion.h"

#include <set>

namespace ProductExtensions {

// Returns the receipt as it is sent to the server. Empty when the product has no receipt, or is null.
std::optional<std::string> GetSendableReceipt(const StoreProductPtr& product);

} // namespace ProductExtensions

// Turns the store's answers into tasks, and keeps the purchases that still have to be delivered to the server. Until a
// purchase is confirmed, the store reports it again at every start. Each IAPManager has its own listener.
class StoreListener : public PurchaseListener, public std::enable_shared_from_this<StoreListener> {
public:
    // Starts the store. This task and InitializeTask() complete when the store has started, or fail with an
    // IAPInitializationFailureException.
    Task<> InitializeAsync(std::vector<ProductDefinition> products);
    Task<> InitializeTask() const { return _initialized.Get(); }

    // Consumables that are paid for but not delivered yet, for example from an earlier run or after a deferred payment.
    std::vector<StoreProductPtr> PendingProducts() const { return _pendingProducts.Values(); }
    // Null until the store has started, and for an unknown id.
    StoreProductPtr GetProduct(std::string_view productId) const;

    // Buys the product, and returns it with its receipt. The purchase stays open until it is confirmed. Fails with one
    // of the exceptions of StoreExceptions.h. An earlier call that is still waiting is cancelled.
    Task<StoreProductPtr> PurchaseAsync(std::string productId);
    void CancelPurchase() { _purchase.Cancel(); }

    // Call this when the server has credited the purchase. Closes the purchase at the store, and reports it as revenue
    // unless that was done before.
    void ConfirmPendingPurchase(const StoreProductPtr& product);
    // Call this when the server answers that the purchase was cancelled. Closes the purchase at the store, and reports
    // no revenue.
    void ClosePurchase(const StoreProductPtr& product);
    // Call this when the server has not examined the purchase, for example because it could not be reached. The
    // purchase becomes one of the PendingProducts(), to be delivered later.
    void KeepPending(const StoreProductPtr& product);
    // Call this when the server has refused the purchase for now. The purchase stays open at the store, but this
    // listener ignores it from now on. It is delivered again when the shop is opened anew, with a new listener.
    void SetAside(const StoreProductPtr& product);

    // Asks the store to hand over again all purchases that are still open, and all running subscriptions. If that takes
    // too long, ends without an error.
    Task<> RestoreAsync();

private:
    void OnStarted() override;
    void OnStartFailed(StoreStartFailure reason) override;
    void OnPurchased(const StoreProductPtr& product) override;
    void OnPurchaseFailed(const StoreProductPtr& product, PurchaseFailure reason) override;
    void OnPurchaseDeferred(const StoreProductPtr& product) override;

    Task<> FinishStartAsync();

    OrderedMap<std::string, StoreProductPtr> _pendingProducts; // by product id
    std::set<std::string> _setAside;                           // transaction ids of the purchases given to SetAside()
    StoreProductPtr _purchasingProduct;
    bool _hasStarted = false;
    Completion<> _initialized;
    Completion<StoreProductPtr> _purchase;
};
