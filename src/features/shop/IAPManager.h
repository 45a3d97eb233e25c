#pragma once

#include "engine/tasks/Task.h"
#include "shared/services/PurchaseRecords.h"

class ConsumableIAPManager;
class StoreListener;
class SubscriptionIAPManager;

// What the server sells for money, and the ways to buy it.
class IAPManager {
public:
    // The current one. It is made at the first use after a login, and anew for the shop, which wants the products of
    // the moment. The store may still be starting then.
    static Task<std::shared_ptr<IAPManager>> GetInstanceAsync(bool forceUpdate = false);

    explicit IAPManager(Shared::Services::PurchaseItems items = {});

    const std::shared_ptr<ConsumableIAPManager>& Consumable() const { return _consumable; }
    const std::shared_ptr<SubscriptionIAPManager>& Subscription() const { return _subscription; }

    // Age and this month's spending; nothing until a date of birth is registered.
    const std::optional<Shared::Services::ChargeResponse>& ChargeData() const { return _chargeData; }
    void SetChargeInfo(Shared::Services::ChargeResponse charge) { _chargeData = charge; }
    bool IsSetDateOfBirth() const { return _chargeData.has_value(); }
    // These two need the date of birth. The limit is the largest int where there is none.
    int ChargeLimit() const;
    std::string ChargeLimitInfo() const;
    // For every amount: nobody holds players to the limit.
    bool CanCharge(int /*charge*/) const { return true; }

private:
    std::shared_ptr<StoreListener> _storeListener;
    std::shared_ptr<ConsumableIAPManager> _consumable;
    std::shared_ptr<SubscriptionIAPManager> _subscription;
    std::optional<Shared::Services::ChargeResponse> _chargeData;
};
