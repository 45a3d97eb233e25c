#pragma once

#include "server/system/ServerContent.h"
#include "shared/services/PurchaseRecords.h"

namespace Server {

// Any product except a pass: diamonds, a pack or a daily box.
struct ConsumableOnSale : Shared::Services::ConsumablePurchaseItem {
    ConsumableOnSale() { EndAt = Date::Max(); }

    Date StartAt{2020, 1, 1};
    // Only for a daily box: for how many days it brings something, and what it brings on each of them.
    int Days = 0;
    std::vector<Shared::Objects::Reward> DailyRewards;

    bool IsOnSale(Date now) const { return StartAt <= now && now <= EndAt; }

    static const RecordTable<ConsumableOnSale>& Describe();
};

struct PassOnSale : Shared::Services::PurchaseItemBase {
    // A reward for players who have bought the pass `Purchases` times. Bonuses must be sorted by `Purchases`.
    struct Bonus {
        int Purchases = 0;
        int RewardId = 0;

        static const RecordTable<Bonus>& Describe();
    };
    std::vector<Bonus> Bonuses;

    static const RecordTable<PassOnSale>& Describe();
};

// Everything that the store sells for money. A product stays in the list after its sale has ended, because a purchase
// may still be under way.
struct ProductRange {
    static constexpr const char* FileName = "Products.json";

    std::vector<ConsumableOnSale> Consumables;
    std::vector<PassOnSale> Passes;

    // The ids of all passes, and of the other products that are on sale at that time.
    static std::vector<int> IdsOnSale(Date now);

    static const RecordTable<ProductRange>& Describe();
};

} // namespace Server
