#pragma once

#include "engine/services/PurchaseStore.h"

#include <stdexcept>

class IAPInitializationFailureException : public std::runtime_error {
public:
    explicit IAPInitializationFailureException(StoreStartFailure reason);

    const StoreStartFailure Reason;
};

// The store has not carried out a purchase, for example because the player has cancelled it.
class IAPPurchaseFailureException : public std::runtime_error {
public:
    // `product` is null when the store does not know the id.
    IAPPurchaseFailureException(const std::string& productId, StoreProductPtr product, PurchaseFailure reason);

    const StoreProductPtr Product;
    const PurchaseFailure Reason;
};

// The player has chosen to pay later, and gets the goods then.
class DeferredPurchaseSelectedException : public std::runtime_error {
public:
    explicit DeferredPurchaseSelectedException(StoreProductPtr product);

    const StoreProductPtr Product;
};
