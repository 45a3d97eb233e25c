#pragma once

#include "core/StoreReceipt.h"
#include "master/system/GameDay.h"
#include "shared/services/PurchaseRecords.h"

namespace Server {

class Call;

// What has been bought at the store for money. Each of the store's transactions stands in it once, for one player.
class PurchaseLog {
public:
    explicit PurchaseLog(Call& call) : _call(call) {}

    // The user to whom a transaction was credited; nothing for a new one.
    std::optional<std::int64_t> BuyerOf(const StoreReceipt& receipt) const;
    // For the caller.
    void Enter(const StoreReceipt& receipt, const Shared::Services::PurchaseItemBase& product);

    // These are the caller's.
    int CountOf(int productId, const RunningPeriod& period) const;
    std::optional<Date> LatestOf(int productId) const;
    int SpentThisMonth() const;

private:
    Call& _call;
};

} // namespace Server
