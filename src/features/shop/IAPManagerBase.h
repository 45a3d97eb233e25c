#pragma once

#include "engine/services/PurchaseStore.h"

class StoreListener;

// The step in which the store takes the player's money, for both kinds of products.
class IAPManagerBase : public std::enable_shared_from_this<IAPManagerBase> {
protected:
    explicit IAPManagerBase(std::shared_ptr<StoreListener> storeListener) : _storeListener(std::move(storeListener)) {}
    ~IAPManagerBase() = default;

    // Covers the game while the store is at work, and tells the player when nothing was bought. Such a failure is
    // thrown all the same. The purchase that it gives is still open.
    Task<StoreProductPtr> PurchaseInternalAsync(std::string productId);

    const std::shared_ptr<StoreListener> _storeListener;
};
