#include "features/shop/ShopFlow.h"

#include "features/shop/StoreExceptions.h"
#include "framework/appbase/Popup.h"
#include "net/UnlessRefused.h"
#include "shared/Player.h"
#include "shared/helpers/Collections.h"
#include "ui/items/RewardListPopup.h"

Task<> RunShopFlowAsync(Task<> flow)
{
    const auto end = co_await Outcome(std::move(flow));
    if (end.As<IAPInitializationFailureException>())
        co_await Popup(CommonTextType::PurchaseError).ShowOkPopupAsync(CommonTextType::PurchaseFailed);
    // Purchases that have failed or are paid later need no popup here, because PurchaseInternalAsync() has already told
    // the player. If the player has cancelled the purchase, no popup is needed at all.
    else if (!end && !end.As<IAPPurchaseFailureException>() && !end.As<DeferredPurchaseSelectedException>())
        co_await ExplainRefusalAsync(end);
}

Task<> ShowBoughtPopupAsync(Task<> purchase)
{
    // The purchase is already running, but the server cannot have answered yet, so these are the amounts from before
    // the purchase.
    const OrderedMap<int, int> before = Player::Data->Inventory.Stocks;
    const auto end = co_await Outcome(std::move(purchase));

    RewardListPopup::Rewards gained;
    for (const auto& [id, amount] : Player::Data->Inventory.Stocks) {
        const int gain = amount - Orvel::Extensions::GetOrDefault(before, id);
        if (gain > 0)
            gained.push_back({RewardCategory::Stock, id, gain, /*NeedsPrefixFreeDiamond*/ true});
    }
    RewardListPopup::ShowAsync(CommonTextType::PurchaseComplete, "", std::move(gained)).Forget();
    end.Rethrow();
}
