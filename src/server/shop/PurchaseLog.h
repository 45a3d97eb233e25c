#pragma once

#include "core/StoreReceipt.h"
#include "master/system/GameDay.h"
#include "shared/services/PurchaseRecords.h"

namespace Server {

class Call;

// Everything that has been bought for money. Each transaction of the store is entered once, for one player.
class PurchaseLog {
public:
    explicit PurchaseLog(Call& call) : _call(call) {}

    // Returns the user for whom the receipt was entered. Empty if the receipt is new.
    std::optional<std::int64_t> BuyerOf(const StoreReceipt& receipt) const;
    void Enter(const StoreReceipt& receipt, const Shared::Services::PurchaseItemBase& product);

    // These methods are about the caller's purchases.
    int CountOf(int productId, const RunningPeriod& period) const;
    std::optional<Date> LatestOf(int productId) const;
    int SpentThisMonth() const;

private:
    Call& _call;
};

} // namespace Server
