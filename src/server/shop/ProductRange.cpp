#include "server/shop/ProductRange.h"

#include "core/RecordTable.h"

namespace Server {

const RecordTable<ConsumableOnSale>& ConsumableOnSale::Describe()
{
    static const RecordTable<ConsumableOnSale> table{
        "ConsumableOnSale",
        BaseRecord<Shared::Services::ConsumablePurchaseItem>(),
        {"StartAt", &ConsumableOnSale::StartAt},
        {"Days", &ConsumableOnSale::Days},
        {"DailyRewards", &ConsumableOnSale::DailyRewards},
    };
    return table;
}

const RecordTable<PassOnSale::Bonus>& PassOnSale::Bonus::Describe()
{
    static const RecordTable<Bonus> table{
        "PassBonus",
        {"Purchases", &Bonus::Purchases},
        {"RewardId", &Bonus::RewardId},
    };
    return table;
}

const RecordTable<PassOnSale>& PassOnSale::Describe()
{
    static const RecordTable<PassOnSale> table{
        "PassOnSale",
        BaseRecord<Shared::Services::PurchaseItemBase>(),
        {"Bonuses", &PassOnSale::Bonuses},
    };
    return table;
}

const RecordTable<ProductRange>& ProductRange::Describe()
{
    static const RecordTable<ProductRange> table{
        "ProductRange",
        {"Consumables", &ProductRange::Consumables},
        {"Passes", &ProductRange::Passes},
    };
    return table;
}

std::vector<int> ProductRange::IdsOnSale(Date now)
{
    const auto& range = ServerContent<ProductRange>();
    std::vector<int> ids;
    for (const PassOnSale& pass : range.Passes)
        ids.push_back(pass.Id);
    for (const ConsumableOnSale& product : range.Consumables)
        if (product.IsOnSale(now))
            ids.push_back(product.Id);
    return ids;
}

} // namespace Server
