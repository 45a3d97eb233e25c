#include "features/shop/SubscriptionIAPManager.h"

#include "features/shop/IAPManager.h"
#include "features/shop/StoreListener.h"
#include "framework/PerLogin.h"
#include "framework/appbase/InSceneLoading.h"
#include "framework/input/InputBlockController.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "net/filters/StatusPopups.h"
#include "shared/Player.h"
#include "shared/api/IPurchaseService.h"
#include "shared/consts/Consts.h"
#include "shared/helpers/DateTimeHelper.h"

using namespace Shared::Services;

namespace {

// The ids of the passes whose end the server could not tell, for example because its shop was closed. The player has
// been told so once. These passes count as not bought, and the server is not asked about them again until another call
// to its shop has succeeded.
PerLogin<std::set<int>> unanswered;

bool IsReceiptRefused(const TaskOutcome<>& outcome)
{
    using enum ApiStatusCode;
    const RpcError* error = outcome.As<RpcError>();
    return error
           && (error->Is(PurchaseNotValid) || error->Is(PurchaseAlreadySubscribed)
               || error->Is(PurchaseAlreadyConsumed));
}

Task<std::optional<Date>> AskForExpireAtAsync(int id)
{
    const auto manager = (co_await IAPManager::GetInstanceAsync())->Subscription();
    const auto items = manager->Items();
    const auto item = std::ranges::find(items, id, [](const auto& each) { return each->Id; });
    if (item == items.end())
        co_return std::nullopt;
    co_return co_await manager->GetExpireAtAsync(*item);
}

} // namespace

// Returns the date on which the pass ends, or nothing if the player never had it. Also returns nothing if the server
// cannot tell, so that the player can go on playing as if without the pass. The player is told of this only once, and
// not again before each song. Errors of the connection or the session are thrown, because they are handled elsewhere.
Task<std::optional<Date>> SubscriptionIAPManager::GetExpireAtAsync(int id)
{
    if (unanswered->contains(id))
        co_return std::nullopt;
    const auto expireAt = co_await Outcome(AskForExpireAtAsync(id));
    if (expireAt)
        co_return *expireAt;
    const RpcError* refusal = expireAt.As<RpcError>();
    if (refusal ? LeadsToTitle(*refusal) : !IsLasting(expireAt))
        expireAt.Rethrow();
    if (refusal && refusal->WasTold())
        unanswered->insert(id);
    co_return std::nullopt;
}

Task<bool> SubscriptionIAPManager::IsSubscribedAsync(int id)
{
    const Date now = DateTimeHelper::Now();
    const std::optional<Date> expireAt = co_await GetExpireAtAsync(id);
    co_return expireAt > now;
}

Task<bool> SubscriptionIAPManager::IsSubscribedLivePassAsync()
{
    return IsSubscribedAsync(Shared::Consts::PurchaseConsts::LivePassId);
}

Task<bool> SubscriptionIAPManager::IsSubscribedR2XPassAsync()
{
    return IsSubscribedAsync(Shared::Consts::PurchaseConsts::R2XPassId);
}

SubscriptionIAPManager::SubscriptionIAPManager(std::shared_ptr<StoreListener> storeListener,
                                               std::vector<SubscriptionPurchaseItem> items)
    : IAPManagerBase(std::move(storeListener))
{
    for (SubscriptionPurchaseItem& item : items)
        _itemDataDic.try_emplace(std::make_shared<SubscriptionPurchaseItem>(std::move(item)));
    // the server's shop has just sent `items`, so it is open, and can be asked about these passes again
    unanswered->clear();
}

Task<std::optional<Date>> SubscriptionIAPManager::GetExpireAtAsync(Item item)
{
    const ExpireData* data = _itemDataDic.Find(item);
    if (!data)
        co_return std::nullopt;
    // The store may still hold the receipt of another account on this device. The server refuses it, which says nothing
    // about this account. So the server is asked again, without a receipt.
    if (!data->Updated && IsReceiptRefused(co_await TryUpdateAsync(item)))
        co_await UpdateAllAsync(nullptr);
    co_return data->ExpireAt;
}

Task<> SubscriptionIAPManager::UpdateExpireAtAsync(Item item)
{
    const auto answer = co_await TryUpdateAsync(item);
    if (answer)
        co_return;
    // PurchaseAlreadyConsumed means that the receipt was delivered before. The player need not know that, so MarkTold()
    // keeps ExplainRefusalAsync() from showing a message.
    if (const RpcError* refusal = answer.As<RpcError>(); refusal->Is(ApiStatusCode::PurchaseAlreadyConsumed))
        refusal->MarkTold();
    co_await ExplainRefusalAsync(answer);
    answer.Rethrow();
}

// Returns the refusal of a receipt as a value, and throws any other error.
Task<TaskOutcome<>> SubscriptionIAPManager::TryUpdateAsync(Item item)
{
    // This reference stays valid while the task waits, because no entry is ever added or removed.
    ExpireData& data = _itemDataDic.at(item);
    const StoreProductPtr product = data.Invalid ? nullptr : _storeListener->GetProduct(item->ProductId);
    const auto answer = co_await Outcome(UpdateAllAsync(product));
    data.Updated = answer || IsReceiptRefused(answer);
    if (!data.Updated)
        answer.Rethrow();
    if (answer)
        co_return answer;
    if (!answer.As<RpcError>()->Is(ApiStatusCode::PurchaseAlreadyConsumed))
        data.Invalid = true;
    else if (product && product->HasReceipt())
        _storeListener->ConfirmPendingPurchase(product);
    co_return answer;
}

Task<> SubscriptionIAPManager::UpdateAllAsync(StoreProductPtr product)
{
    const auto receipt = ProductExtensions::GetSendableReceipt(product);
    const auto block = InputBlockController::BlockWithUsing();
    const auto answer = co_await ApiClient::Create<IPurchaseService>().GetOrUpdateSubscriptionLimitAsync(receipt);
    unanswered->clear();
    if (receipt)
        _storeListener->ConfirmPendingPurchase(product);
    for (auto& [item, data] : _itemDataDic) {
        if (const SubscriptionResponse* subscription = answer.Find(item->Id)) {
            item->NextRewardId = subscription->NextRewardId;
            item->RewardRestCount = subscription->RewardRestCount;
            data.ExpireAt = subscription->ExpireAt;
            if (item->Id == Shared::Consts::PurchaseConsts::LivePassId)
                Player::LivePassExpireAt = data.ExpireAt;
        }
    }
}

Task<> SubscriptionIAPManager::RestoreAsync()
{
    const auto refused = co_await RestoreEachAsync();
    if (!refused.empty())
        refused.begin()->second.Rethrow();
}

// Restores all passes. Returns those whose receipts the server has refused, with the refusals.
Task<OrderedMap<SubscriptionIAPManager::Item, TaskOutcome<>>> SubscriptionIAPManager::RestoreEachAsync()
{
    {
        const auto block = InputBlockController::BlockWithUsing();
        const auto loading = InSceneLoading::ShowWithUsing();
        co_await _storeListener->RestoreAsync();
    }
    for (auto& [item, data] : _itemDataDic)
        data.Updated = data.Invalid = false;

    OrderedMap<Item, TaskOutcome<>> refused;
    for (const Item& item : Items()) {
        const auto update = co_await Outcome(UpdateExpireAtAsync(item));
        if (IsReceiptRefused(update))
            refused.insert_or_assign(item, update);
        else
            update.Rethrow();
    }
    co_return refused;
}

Task<> SubscriptionIAPManager::PurchaseAsync(Item item)
{
    // First restores the passes that the player has bought before, because `item` may be one of them. If the server
    // refuses the receipt of that earlier purchase, the new purchase ends with this refusal. Refused receipts of other
    // passes do not matter.
    const auto refused = co_await RestoreEachAsync();
    if (const TaskOutcome<>* refusal = refused.Find(item))
        refusal->Rethrow();
    if (_itemDataDic.at(item).ExpireAt > DateTimeHelper::Now())
        co_return;
    co_await PurchaseInternalAsync(item->ProductId);
    co_await UpdateExpireAtAsync(item);
}
