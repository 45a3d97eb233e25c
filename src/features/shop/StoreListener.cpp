#include "features/shop/StoreListener.h"

#include "core/Log.h"
#include "engine/app/Clock.h"
#include "engine/services/standins/PurchaseStoreStandIn.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Waits.h"
#include "features/shop/ReportedRevenueSaveData.h"
#include "features/shop/StoreExceptions.h"
#include "framework/analytics/EventTracker.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/helpers/RegionOffset.h"

namespace {

constexpr float LongestRestoreSeconds = 5;

const HookUp gameDate(PurchaseStoreStandIn::DateShift,
                      [] { return DateTimeHelper::Now() - RegionOffset - Clock::UtcNow(); });

Task<> FailAtNextFrameAsync(Completion<StoreProductPtr> purchase, std::exception_ptr error)
{
    co_await NextFrame();
    purchase.Fail(error);
}

} // namespace

std::optional<std::string> ProductExtensions::GetSendableReceipt(const StoreProductPtr& product)
{
    return product && product->HasReceipt() ? std::optional(product->Receipt) : std::nullopt;
}

Task<> StoreListener::InitializeAsync(std::vector<ProductDefinition> products)
{
    try {
        PurchaseStore::Get().Start(Ref<PurchaseListener>(this), std::move(products));
    } catch (...) {
        Log::Report();
        OnStartFailed(StoreStartFailure::PurchasingUnavailable);
    }
    return InitializeTask();
}

StoreProductPtr StoreListener::GetProduct(std::string_view productId) const
{
    return _hasStarted ? PurchaseStore::Get().FindProduct(productId) : nullptr;
}

Task<StoreProductPtr> StoreListener::PurchaseAsync(std::string productId)
{
    _purchase.Cancel();
    const Completion<StoreProductPtr> purchase;
    _purchase = purchase;
    co_await InitializeTask();
    if (!purchase.IsOpen())
        co_await CancelHere();

    _purchasingProduct = GetProduct(productId);
    if (!_purchasingProduct)
        throw IAPPurchaseFailureException(productId, nullptr, PurchaseFailure::ProductUnavailable);
    PurchaseStore::Get().Purchase(productId);
    co_return co_await purchase.Get();
}

void StoreListener::ConfirmPendingPurchase(const StoreProductPtr& product)
{
    ClosePurchase(product);
    // The receipt of a running subscription is confirmed again and again, but its revenue must be reported only once.
    if (ReportedRevenueSaveData::Load().Add(product->TransactionId))
        EventTracker::SendRevenue(product);
}

void StoreListener::ClosePurchase(const StoreProductPtr& product)
{
    PurchaseStore::Get().Confirm(product);
    if (product == _purchasingProduct)
        _purchasingProduct = nullptr;
    _pendingProducts.erase(product->Id);
}

void StoreListener::KeepPending(const StoreProductPtr& product)
{
    if (product == _purchasingProduct)
        _purchasingProduct = nullptr;
    _pendingProducts.insert_or_assign(product->Id, product);
}

void StoreListener::SetAside(const StoreProductPtr& product)
{
    _setAside.insert(product->TransactionId);
    _pendingProducts.erase(product->Id);
}

Task<> StoreListener::RestoreAsync()
{
    co_await InitializeTask();
    co_await Race(PurchaseStore::Get().RestoreAsync(), Delay(LongestRestoreSeconds));
}

void StoreListener::OnStarted()
{
    _hasStarted = true;
    _pendingProducts.clear();
    for (const StoreProductPtr& product : PurchaseStore::Get().Products())
        if (product->Type == ProductType::Consumable && product->HasReceipt() && !product->TransactionId.empty())
            _pendingProducts.insert_or_assign(product->Id, product);
    FinishStartAsync().Forget();
}

// Right after its start, the store hands over the purchases that are still open. The start only counts as finished once
// these have arrived, two frames later.
Task<> StoreListener::FinishStartAsync()
{
    co_await NextFrame();
    co_await NextFrame();
    _initialized.Complete();
}

void StoreListener::OnStartFailed(StoreStartFailure reason)
{
    _initialized.Fail(std::make_exception_ptr(IAPInitializationFailureException(reason)));
}

void StoreListener::OnPurchased(const StoreProductPtr& product)
{
    if (product == _purchasingProduct)
        _purchase.Complete(product);
    else if (product->Type == ProductType::Consumable && !_setAside.contains(product->TransactionId))
        _pendingProducts.insert_or_assign(product->Id, product);
}

void StoreListener::OnPurchaseFailed(const StoreProductPtr& product, PurchaseFailure reason)
{
    if (!product || product != _purchasingProduct)
        return;
    _purchasingProduct = nullptr;
    _purchase.Fail(std::make_exception_ptr(IAPPurchaseFailureException(product->Id, product, reason)));
}

void StoreListener::OnPurchaseDeferred(const StoreProductPtr& product)
{
    if (product != _purchasingProduct)
        return;
    _purchasingProduct = nullptr;
    FailAtNextFrameAsync(_purchase, std::make_exception_ptr(DeferredPurchaseSelectedException(product))).Forget();
}
