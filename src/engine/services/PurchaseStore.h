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

// A product as the store describes it. There is only one object for each product, and the store keeps it up to date.
struct StoreProduct : ProductDefinition {
    std::string Title;
    double Price = 0;
    std::string CurrencyCode;
    std::string TransactionId; // of the latest purchase; kept after its confirmation, until the next Start()
    std::string Receipt;       // empty unless a paid purchase is unconfirmed or a subscription is active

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

// Receives the store's answers. An answer always comes after the call that asked for it has returned.
class PurchaseListener : public Owner {
public:
    virtual void OnStarted() = 0;
    virtual void OnStartFailed(StoreStartFailure reason) = 0;
    // The player has paid for the product. The store reports this again at every start, until the purchase is
    // confirmed.
    virtual void OnPurchased(const StoreProductPtr& product) = 0;
    // `product` is null when the store does not know the id that was given to Purchase().
    virtual void OnPurchaseFailed(const StoreProductPtr& product, PurchaseFailure reason) = 0;
    // The player will pay later. After the payment, the store calls OnPurchased().
    virtual void OnPurchaseDeferred(const StoreProductPtr& product) = 0;
};

// Sells things for real money.
class PurchaseStore {
public:
    static PurchaseStore& Get();
    virtual ~PurchaseStore() = default;

    // May be called again; then the new listener replaces the old one.
    virtual void Start(Ref<PurchaseListener> listener, std::vector<ProductDefinition> products) = 0;
    // The products that were given to the latest Start(), and others whose purchase is not confirmed yet or whose
    // subscription is still active.
    virtual std::vector<StoreProductPtr> Products() = 0;
    virtual StoreProductPtr FindProduct(std::string_view id) = 0;

    virtual void Purchase(std::string_view productId) = 0;
    // Tells the store that the player has got what was bought. From then on, a consumable has no receipt any more. A
    // subscription keeps its receipt while it is active.
    virtual void Confirm(const StoreProductPtr& product) = 0;
    // Reports all paid but unconfirmed purchases and all active subscriptions again. The result tells whether that was
    // possible.
    virtual Task<bool> RestoreAsync() = 0;
};

} // namespace Engine
