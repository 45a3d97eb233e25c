#pragma once

#include "engine/tasks/Task.h"
#include "shared/services/PurchaseRecords.h"

class ConsumableIAPManager;
class StoreListener;
class SubscriptionIAPManager;

// The products that the server sells for real money, and the two managers with which to buy them.
class IAPManager {
public:
    // Returns the current manager. It is created at the first call after a login. The shop creates it anew with
    // `forceUpdate`, to get the products that are on sale now. The platform's store may still be starting when the task
    // ends.
    static Task<std::shared_ptr<IAPManager>> GetInstanceAsync(bool forceUpdate = false);

    explicit IAPManager(Shared::Services::PurchaseItems items = {});

    const std::shared_ptr<ConsumableIAPManager>& Consumable() const { return _consumable; }
    const std::shared_ptr<SubscriptionIAPManager>& Subscription() const { return _subscription; }

    // The player's age, and what was spent in this month. Empty until a date of birth is registered.
    const std::optional<Shared::Services::ChargeResponse>& ChargeData() const { return _chargeData; }
    void SetChargeInfo(Shared::Services::ChargeResponse charge) { _chargeData = charge; }
    bool IsSetDateOfBirth() const { return _chargeData.has_value(); }
    // ChargeLimit() and ChargeLimitInfo() throw while ChargeData() is empty. For an age without a spending limit,
    // ChargeLimit() returns the largest int.
    int ChargeLimit() const;
    std::string ChargeLimitInfo() const;
    // Always true, because the spending limit is not enforced.
    bool CanCharge(int /*charge*/) const { return true; }

private:
    std::shared_ptr<StoreListener> _storeListener;
    std::shared_ptr<ConsumableIAPManager> _consumable;
    std::shared_ptr<SubscriptionIAPManager> _subscription;
    std::optional<Shared::Services::ChargeResponse> _chargeData;
};
