#pragma once

#include "core/OrderedMap.h"
#include "features/shop/IAPManagerBase.h"
#include "shared/services/PurchaseRecords.h"

// Sells the passes, and knows until when the player's passes are valid. The server decides that from the store's
// receipts.
class SubscriptionIAPManager : public IAPManagerBase {
public:
    using Item = std::shared_ptr<Shared::Services::SubscriptionPurchaseItem>;

    // These four functions use the current IAPManager, which asks the server only once about each pass.
    // GetExpireAtAsync() returns nothing for a pass that the player never had, and if the server refuses to tell.
    // Errors of the connection or the session are thrown.
    static Task<std::optional<Date>> GetExpireAtAsync(int id);
    static Task<bool> IsSubscribedAsync(int id);
    static Task<bool> IsSubscribedLivePassAsync();
    static Task<bool> IsSubscribedR2XPassAsync();

    SubscriptionIAPManager(std::shared_ptr<StoreListener> storeListener,
                           std::vector<Shared::Services::SubscriptionPurchaseItem> items);

    // The items are shared objects: each answer of the server also updates the items that were returned earlier.
    std::vector<Item> Items() const { return _itemDataDic.Keys(); }

    Task<std::optional<Date>> GetExpireAtAsync(Item item);
    // Asks the server until when the pass runs, and sends the store's receipt along if there is one. When the server
    // refuses the receipt, tells the player why, and then throws the refusal. If the reason is only that this purchase
    // has already been delivered, the refusal is thrown without a message.
    Task<> UpdateExpireAtAsync(Item item);
    // Asks the store which passes the player has bought, and tells the server of them. When the server refuses some,
    // the first refusal is thrown once all have been tried.
    Task<> RestoreAsync();
    // Buys the pass. If it turns out to run already, for example because it was bought on another phone, buys nothing
    // and succeeds.
    Task<> PurchaseAsync(Item item);

private:
    struct ExpireData {
        std::optional<Date> ExpireAt;
        bool Updated = false; // the server has answered for this item
        bool Invalid = false; // the server has refused the receipt, which is not sent again until the next restore
    };

    Task<OrderedMap<Item, TaskOutcome<>>> RestoreEachAsync();
    Task<TaskOutcome<>> TryUpdateAsync(Item item);
    // Asks the server about all passes at once, and stores its answers. `product` may be null. If it has a receipt,
    // this receipt is sent along, and the purchase is then confirmed at the store.
    Task<> UpdateAllAsync(StoreProductPtr product);

    OrderedMap<Item, ExpireData> _itemDataDic;
};
