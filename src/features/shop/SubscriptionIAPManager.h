#pragma once

#include "core/OrderedMap.h"
#include "features/shop/IAPManagerBase.h"
#include "shared/services/PurchaseRecords.h"

// Sells the passes, and knows until when the player's run. The server decides that from the store's receipts.
class SubscriptionIAPManager : public IAPManagerBase {
public:
    using Item = std::shared_ptr<Shared::Services::SubscriptionPurchaseItem>;

    // These ask the current purchase manager, which asks the server only once. The end is absent for a product that
    // the player never subscribed to, and where the shop gives no answer.
    static Task<std::optional<Date>> GetExpireAtAsync(int id);
    static Task<bool> IsSubscribedAsync(int id);
    static Task<bool> IsSubscribedLivePassAsync();
    static Task<bool> IsSubscribedR2XPassAsync();

    SubscriptionIAPManager(std::shared_ptr<StoreListener> storeListener,
                           std::vector<Shared::Services::SubscriptionPurchaseItem> items);

    // They change in place with each answer of the server.
    std::vector<Item> Items() const { return _itemDataDic.Keys(); }

    Task<std::optional<Date>> GetExpireAtAsync(Item item);
    // Sends the store's receipt, if there is one. A refusal is told to the player, and then thrown.
    Task<> UpdateExpireAtAsync(Item item);
    // Looks for passes at the store that the server may not know of. The first refusal is thrown once all have been
    // tried.
    Task<> RestoreAsync();
    // Done also when the pass turns out to run already.
    Task<> PurchaseAsync(Item item);

private:
    struct ExpireData {
        std::optional<Date> ExpireAt;
        bool Updated = false; // the server has answered for this item
        bool Invalid = false; // it has refused the receipt, which is not sent again until the next restore
    };

    Task<OrderedMap<Item, TaskOutcome<>>> RestoreEachAsync();
    Task<TaskOutcome<>> TryUpdateAsync(Item item);
    Task<> AskServerAsync(StoreProductPtr product);

    OrderedMap<Item, ExpireData> _itemDataDic;
};
