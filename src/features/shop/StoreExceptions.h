#pragma once

#include "engine/services/PurchaseStore.h"

#include <stdexcept>

// The store could not be started.
class IAPInitializationFailureException : public std::runtime_error {
public:
    explicit IAPInitializationFailureException(StoreStartFailure reason);

    const StoreStartFailure Reason;
};

// Nothing was bought.
class IAPPurchaseFailureException : public std::runtime_error {
public:
    // The store does not know every id, and has no product to show for those.
    IAPPurchaseFailureException(const std::string& productId, StoreProductPtr product, PurchaseFailure reason);

    const StoreProductPtr Product;
    const PurchaseFailure Reason;
};

// The player pays later, and gets the goods then.
class DeferredPurchaseSelectedException : public std::runtime_error {
public:
    explicit DeferredPurchaseSelectedException(StoreProductPtr product);

    const StoreProductPtr Product;
};
