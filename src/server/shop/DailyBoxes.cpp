#include "server/shop/DailyBoxes.h"

#include "core/RecordTable.h"
#include "master/system/GameDay.h"
#include "server/calls/Call.h"
#include "server/players/Ledger.h"
#include "server/shop/ProductRange.h"

namespace Server {
namespace {

constexpr int DaysToTellOfEnd = 7;
constexpr int DeliveryEffect = 1;

struct HeldBoxes {
    // Both by product id.
    OrderedMap<int, Date> Ends;
    OrderedMap<int, Date> LastDeliveries;

    static const RecordTable<HeldBoxes>& Describe()
    {
        static const RecordTable<HeldBoxes> table{
            "HeldBoxes",
            {0, "Ends", &HeldBoxes::Ends},
            {1, "LastDeliveries", &HeldBoxes::LastDeliveries},
        };
        return table;
    }
};

} // namespace

// It ends when a game day does, so that it has brought something on each of its days.
void DailyBoxes::Extend(const ConsumableOnSale& box)
{
    Date& end = _call.Record<HeldBoxes>().Ends[box.Id];
    end = std::max(end, StartOfGameDay(_call.Now())).AddDays(box.Days);
}

std::optional<Date> DailyBoxes::EndOf(int productId) const
{
    const Date* end = _call.Record<HeldBoxes>().Ends.Find(productId);
    return end ? std::optional(*end) : std::nullopt;
}

OrderedMap<int, Shared::Services::HomeDailyBoxData> DailyBoxes::ForHome() const
{
    OrderedMap<int, Shared::Services::HomeDailyBoxData> boxes;
    for (const ConsumableOnSale& product : ServerContent<ProductRange>().Consumables) {
        if (const auto end = EndOf(product.Id); end && _call.Now() < end->AddDays(DaysToTellOfEnd))
            boxes[product.Id] = {product.Name, *end};
    }
    return boxes;
}

decltype(Shared::Services::HomeDataResponse::DeliveryPresents) DailyBoxes::Deliver(Ledger& ledger)
{
    decltype(Shared::Services::HomeDataResponse::DeliveryPresents) delivered;
    const RunningPeriod today = GameDayUntil(_call.Now());
    for (const ConsumableOnSale& product : ServerContent<ProductRange>().Consumables) {
        const auto end = EndOf(product.Id);
        if (!end || *end <= _call.Now())
            continue;
        Date& last = _call.Record<HeldBoxes>().LastDeliveries[product.Id];
        if (today.Includes(last))
            continue;
        last = today.Start;
        for (const Shared::Objects::Reward& reward : product.DailyRewards)
            ledger.Grant(reward);
        delivered.emplace_back(product.Name, DeliveryEffect, product.DailyRewards);
    }
    return delivered;
}

} // namespace Server
