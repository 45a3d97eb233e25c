#pragma once

#include "engine/base/Ref.h"
#include "engine/tasks/Task.h"

#include <memory>
#include <string>
#include <vector>

namespace Engine {

class EnumTable;

enum class ProductType { Consumable, Subscription };

struct ProductDefinition {
    std::string Id;
    ProductType Type = ProductType::Consumable;
};

// There is one object for each product, which the store keeps up to date.
struct StoreProduct : ProductDefinition {
    std::string Title;
    double Price = 0;
    std::string CurrencyCode;
    std::string TransactionId; // of the latest purchase; it can still be read once that is confirmed
    std::string Receipt;       // empty unless a purchase is open or a subscription runs

    bool HasReceipt() const { return !Receipt.empty(); }
};

using StoreProductPtr = std::shared_ptr<const StoreProduct>;

enum class StoreStartFailure { PurchasingUnavailable, NoProductsAvailable, AppNotKnown };
const EnumTable& DescribeEnum(StoreStartFailure);

enum class PurchaseFailure {
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
};
const EnumTable& DescribeEnum(PurchaseFailure);

// Hears the store's answers, none of which comes within the call that asked.
class PurchaseListener : public Owner {
public:
    virtual void OnStarted() = 0;
    virtual void OnStartFailed(StoreStartFailure reason) = 0;
    // The purchase stays open, and is handed over again at every start, until it is confirmed.
    virtual void OnPurchased(const StoreProductPtr& product) = 0;
    // The product is null when the store does not know the id that was asked for.
    virtual void OnPurchaseFailed(const StoreProductPtr& product, PurchaseFailure reason) = 0;
    // The player pays later; the purchase is then handed over unasked.
    virtual void OnPurchaseDeferred(const StoreProductPtr& product) = 0;
};

// Sells things for real money.
class PurchaseStore {
public:
    static PurchaseStore& Get();
    virtual ~PurchaseStore() = default;

    // May be called again: the new listener takes the place of the old.
    virtual void Start(Ref<PurchaseListener> listener, std::vector<ProductDefinition> products) = 0;
    // Those of the latest start, and what the player has paid for besides.
    virtual std::vector<StoreProductPtr> Products() = 0;
    virtual StoreProductPtr FindProduct(std::string_view id) = 0;

    virtual void Purchase(std::string_view productId) = 0;
    // Closes the purchase. A consumable loses its receipt; a subscription keeps it while it runs.
    virtual void Confirm(const StoreProductPtr& product) = 0;
    // Hands over all open purchases and running subscriptions again, and tells whether that worked.
    virtual Task<bool> RestoreAsync() = 0;
};

} // namespace Engine
