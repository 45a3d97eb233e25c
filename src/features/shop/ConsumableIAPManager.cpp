#include "features/shop/ConsumableIAPManager.h"

#include "features/shop/IAPManager.h"
#include "features/shop/StoreListener.h"
#include "framework/appbase/Popup.h"
#include "framework/input/InputBlockController.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/api/IPurchaseService.h"

using namespace Shared::Services;

namespace {

// Whether the server has examined the receipt and does not credit it. Other errors say nothing about the receipt.
bool IsRefusal(const RpcError* error)
{
    using enum ApiStatusCode;
    return error
           && (error->Is(PurchasePending) || error->Is(PurchaseNotValid) || error->Is(PurchaseAlreadyConsumed)
               || error->Is(PurchaseCancelled));
}

} // namespace

ConsumableIAPManager::ConsumableIAPManager(std::shared_ptr<StoreListener> storeListener,
                                           std::vector<ConsumablePurchaseItem> items)
    : IAPManagerBase(std::move(storeListener))
{
    for (ConsumablePurchaseItem& item : items)
        _items.push_back(std::make_shared<ConsumablePurchaseItem>(std::move(item)));
}

Task<> ConsumableIAPManager::PurchaseAsync(std::string productId)
{
    if (!co_await ConsumePendingProductsAsync())
        co_await SendReceiptAsync(co_await PurchaseInternalAsync(std::move(productId)));
}

Task<bool> ConsumableIAPManager::ConsumePendingProductsAsync()
{
    co_await _storeListener->InitializeTask();
    const std::vector<StoreProductPtr> pending = _storeListener->PendingProducts();
    if (pending.empty())
        co_return false;

    co_await Popup().ShowOkPopupAsync(CommonTextType::RestartPendingPurchase);
    std::exception_ptr firstRefusal;
    for (const StoreProductPtr& product : pending) {
        const auto delivery = co_await Outcome(SendReceiptAsync(product));
        if (!IsRefusal(delivery.As<RpcError>()))
            delivery.Rethrow();
        else if (!firstRefusal)
            firstRefusal = delivery.Error();
    }
    if (firstRefusal)
        std::rethrow_exception(firstRefusal);
    co_return true;
}

Task<> ConsumableIAPManager::SendReceiptAsync(StoreProductPtr product)
{
    const auto receipt = ProductExtensions::GetSendableReceipt(product);
    if (!receipt)
        co_return;
    const auto delivery = co_await Outcome(DeliverAsync(product, *receipt));
    if (const RpcError* error = delivery.As<RpcError>(); IsRefusal(error)) {
        co_await ExplainRefusalAsync(delivery);
        if (error->Is(ApiStatusCode::PurchaseAlreadyConsumed))
            _storeListener->ConfirmPendingPurchase(product);
        else if (error->Is(ApiStatusCode::PurchaseCancelled))
            _storeListener->ClosePurchase(product);
        else
            _storeListener->SetAside(product);
    } else if (delivery.Error()) {
        _storeListener->KeepPending(product);
    }
    delivery.Rethrow();
}

Task<> ConsumableIAPManager::DeliverAsync(StoreProductPtr product, std::string receipt)
{
    const auto block = InputBlockController::BlockWithUsing();
    const auto reply = co_await ApiClient::Create<IPurchaseService>().PurchaseConsumableAsync(std::move(receipt));
    Player::UpdateStocks(reply.Stocks);
    if (reply.Charge)
        (co_await IAPManager::GetInstanceAsync())->SetChargeInfo(*reply.Charge);
    _storeListener->ConfirmPendingPurchase(product);
    Update(reply);
}

void ConsumableIAPManager::Update(const ConsumablePurchaseResponse& reply)
{
    for (const auto& [id, count] : reply.PurchaseCounts)
        if (ConsumablePurchaseItem* item = FindItem(id))
            item->PurchaseCount = count;
    for (const auto& [id, end] : reply.ExpiresAt)
        if (ConsumablePurchaseItem* item = FindItem(id))
            item->ExpireAt = end;
}

ConsumablePurchaseItem* ConsumableIAPManager::FindItem(int id) const
{
    const auto item = std::ranges::find(_items, id, [](const Item& each) { return each->Id; });
    return item == _items.end() ? nullptr : item->get();
}
