#pragma once

#include "server/system/ServerContent.h"
#include "shared/services/PurchaseRecords.h"

namespace Server {

// What can be bought again and again, as the planners write it.
struct ConsumableOnSale : Shared::Services::ConsumablePurchaseItem {
    ConsumableOnSale() { EndAt = Date::Max(); }

    Date StartAt{2020, 1, 1};
    // Of a daily box: how long it runs, and what it brings on each of those days.
    int Days = 0;
    std::vector<Shared::Objects::Reward> DailyRewards;

    bool IsOnSale(Date now) const { return StartAt <= now && now <= EndAt; }

    static const RecordTable<ConsumableOnSale>& Describe();
};

struct PassOnSale : Shared::Services::PurchaseItemBase {
    // What a player gets with the purchase of this number. They stand in ascending order.
    struct Bonus {
        int Purchases = 0;
        int RewardId = 0;

        static const RecordTable<Bonus>& Describe();
    };
    std::vector<Bonus> Bonuses;

    static const RecordTable<PassOnSale>& Describe();
};

// Everything that the store sells for us. A product stays listed after its sale has ended, for a purchase may still be
// on its way.
struct ProductRange {
    static constexpr const char* FileName = "Products.json";

    std::vector<ConsumableOnSale> Consumables;
    std::vector<PassOnSale> Passes;

    // All that the shop shows at that time.
    static std::vector<int> IdsOnSale(Date now);

    static const RecordTable<ProductRange>& Describe();
};

} // namespace Server
