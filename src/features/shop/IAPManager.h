#pragma once

#include "shared/services/PurchaseRecords.h"

// What the shop has to know of the player before it sells anything for money.
class IAPManager {
public:
    // Age and this month's spending; nothing until a date of birth is registered.
    const std::optional<Shared::Services::ChargeResponse>& ChargeInfo() const { return _chargeInfo; }
    void SetChargeInfo(Shared::Services::ChargeResponse charge) { _chargeInfo = charge; }

private:
    std::optional<Shared::Services::ChargeResponse> _chargeInfo;
};
