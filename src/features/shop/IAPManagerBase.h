#pragma once

#include "engine/services/PurchaseStore.h"

class StoreListener;

// The base of the two purchase managers. Contains the step that they have in common: the store takes the player's
// money.
class IAPManagerBase : public std::enable_shared_from_this<IAPManagerBase> {
protected:
    explicit IAPManagerBase(std::shared_ptr<StoreListener> storeListener) : _storeListener(std::move(storeListener)) {}
    ~IAPManagerBase() = default;

    // Buys the product at the store, while a popup covers the game. Returns the product with its receipt; the purchase
    // is still open, and must be delivered to the server. When nothing was bought, tells the player why if necessary,
    // and throws the failure.
    Task<StoreProductPtr> PurchaseInternalAsync(std::string productId);

    const std::shared_ptr<StoreListener> _storeListener;
};
