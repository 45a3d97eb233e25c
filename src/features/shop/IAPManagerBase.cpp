#include "features/shop/IAPManagerBase.h"

#include "engine/base/OnExit.h"
#include "features/shop/StoreExceptions.h"
#include "features/shop/StoreListener.h"
#include "framework/appbase/Popup.h"
#include "framework/appbase/SimplePopup.h"

namespace {

Task<> ExplainAsync(TaskOutcome<> failure)
{
    if (failure.As<DeferredPurchaseSelectedException>())
        co_return co_await Popup().ShowOkPopupAsync(CommonTextType::DeferredPurchaseSelected);

    const auto* refusal = failure.As<IAPPurchaseFailureException>();
    if (!refusal || refusal->Reason == PurchaseFailure::ExistingPurchasePending
        || refusal->Reason == PurchaseFailure::UserCancelled)
        co_return;
    co_await Popup(CommonTextType::PurchaseError)
        .ShowOkPopupAsync(refusal->Reason == PurchaseFailure::DuplicateTransaction
                              ? CommonTextType::PurchaseFailedDueToDuplicateTransaction
                              : CommonTextType::PurchaseFailed);
}

} // namespace

Task<StoreProductPtr> IAPManagerBase::PurchaseInternalAsync(std::string productId)
{
    const auto cover = co_await Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>();
    const OnExit uncover([cover] { cover->HideAsync().Forget(); });
    cover->SetTitle(CommonTextType::PurchaseConfirmTitle);
    co_await cover->AddTextAsync(CommonTextType::PurchaseConfirmText);
    co_await cover->ShowAsync();

    const auto purchase = co_await Outcome(_storeListener->PurchaseAsync(std::move(productId)));
    if (!purchase)
        co_await ExplainAsync(purchase);
    if (cover)
        co_await cover->HideAsync();
    co_return *purchase;
}
