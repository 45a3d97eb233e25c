#include "server/shop/PurchaseLog.h"

#include "server/calls/Routes.h"
#include "server/system/ServerClock.h"

namespace Server {
namespace {

const Service purchaseLogTable([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS purchases (transaction_id TEXT PRIMARY KEY, user INTEGER, "
                  "product INTEGER, price INTEGER, at INTEGER);"
                  "CREATE INDEX IF NOT EXISTS purchases_of_user ON purchases (user, at)");
});

} // namespace

std::optional<std::int64_t> PurchaseLog::BuyerOf(const StoreReceipt& receipt) const
{
    return _call.Store().Find<std::int64_t>("SELECT user FROM purchases WHERE transaction_id = ?",
                                            {receipt.TransactionId});
}

void PurchaseLog::Enter(const StoreReceipt& receipt, const Shared::Services::PurchaseItemBase& product)
{
    _call.Store().Run("INSERT INTO purchases VALUES (?, ?, ?, ?, ?)",
                      {receipt.TransactionId, _call.UserId(), product.Id, product.Price,
                       std::min(receipt.PurchaseDate + ServerClock::RegionOffset, _call.Now())});
    // After the answer, the client closes the purchase at the store, and nobody can claim it again. So what the player
    // gets for it must be on the disk before the answer is sent.
    _call.AfterCommit([&store = _call.Store()] { store.Checkpoint(); });
}

int PurchaseLog::CountOf(int productId, const RunningPeriod& period) const
{
    return *_call.Store().Find<int>(
        "SELECT count(*) FROM purchases WHERE user = ? AND product = ? AND at BETWEEN ? AND ?",
        {_call.UserId(), productId, period.Start, period.Now});
}

std::optional<Date> PurchaseLog::LatestOf(int productId) const
{
    return _call.Store().Find<Date>("SELECT at FROM purchases WHERE user = ? AND product = ? ORDER BY at DESC LIMIT 1",
                                    {_call.UserId(), productId});
}

int PurchaseLog::SpentThisMonth() const
{
    const Date today = StartOfGameDay(_call.Now());
    return *_call.Store().Find<int>("SELECT sum(price) FROM purchases WHERE user = ? AND at BETWEEN ? AND ?",
                                    {_call.UserId(), today.AddDays(1 - today.Day()), _call.Now()});
}

} // namespace Server
