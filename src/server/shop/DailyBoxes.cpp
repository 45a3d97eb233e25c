#include "server/shop/DailyBoxes.h"

#include "core/RecordTable.h"
#include "master/system/GameDay.h"
#include "server/calls/Routes.h"
#include "server/players/Ledger.h"
#include "server/shop/ProductRange.h"
#include "server/shop/PurchaseLog.h"
#include "shared/helpers/Collections.h"

namespace Server {
namespace {

constexpr int DaysToTellOfEnd = 7;
constexpr int DeliveryEffect = 1;

struct HeldBoxes {
    // The keys of the three maps are product ids.
    OrderedMap<int, Date> Ends; // only in older records, which have an end date instead of DaysLeft
    OrderedMap<int, Date> LastDeliveries;
    OrderedMap<int, int> DaysLeft;

    static const RecordTable<HeldBoxes>& Describe()
    {
        static const RecordTable<HeldBoxes> table{
            "HeldBoxes",
            {0, "Ends", &HeldBoxes::Ends},
            {1, "LastDeliveries", &HeldBoxes::LastDeliveries},
            {2, "DaysLeft", &HeldBoxes::DaysLeft},
        };
        return table;
    }
};

// Converts older records, which have an end date for each box, to the number of days that are left. These are the days
// between the last delivery and the end date, but never more than the player has bought. The end date can be much too
// late, because the clock may have been wrong at the purchase. Without a delivery, all bought days are left.
void CountDaysLeft(Call& call)
{
    auto& held = call.Record<HeldBoxes>();
    for (const ConsumableOnSale& box : ServerContent<ProductRange>().Consumables) {
        const Date* end = held.Ends.Find(box.Id);
        if (!end)
            continue;
        const int bought = PurchaseLog(call).CountOf(box.Id, {Date::Min(), Date::Max()}) * box.Days;
        const Date* last = held.LastDeliveries.Find(box.Id);
        const std::int64_t left = last ? (*end - last->AddDays(1)).Ticks() / TimeSpan::TicksPerDay : bought;
        held.DaysLeft[box.Id] = static_cast<int>(std::clamp<std::int64_t>(left, 0, bought));
    }
    held.Ends = {};
}

const Service service([](Routes& routes) { routes.AccountPart("daily boxes count their days", CountDaysLeft); });

} // namespace

void DailyBoxes::Extend(const ConsumableOnSale& box)
{
    _call.Record<HeldBoxes>().DaysLeft[box.Id] += box.Days;
}

std::optional<Date> DailyBoxes::EndOf(int productId) const
{
    const auto& held = _call.Record<HeldBoxes>();
    const int* days = held.DaysLeft.Find(productId);
    if (!days)
        return std::nullopt;
    const RunningPeriod today = GameDayUntil(_call.Now());
    const Date last = Orvel::Extensions::GetOrDefault(held.LastDeliveries, productId);
    const Date next = today.Start.AddDays(today.Includes(last) ? 1 : 0);
    return *days > 0 ? next.AddDays(*days) : std::min(next, last.AddDays(1));
}

OrderedMap<int, Shared::Services::HomeDailyBoxData> DailyBoxes::ForHome() const
{
    OrderedMap<int, Shared::Services::HomeDailyBoxData> boxes;
    for (const ConsumableOnSale& product : ServerContent<ProductRange>().Consumables) {
        const auto end = product.IsOnSale(_call.Now()) ? EndOf(product.Id) : std::nullopt;
        if (end && _call.Now() < end->AddDays(DaysToTellOfEnd))
            boxes[product.Id] = {product.Name, *end};
    }
    return boxes;
}

decltype(Shared::Services::HomeDataResponse::DeliveryPresents) DailyBoxes::Deliver(Ledger& ledger)
{
    decltype(Shared::Services::HomeDataResponse::DeliveryPresents) delivered;
    const RunningPeriod today = GameDayUntil(_call.Now());
    auto& held = _call.Record<HeldBoxes>();
    for (const ConsumableOnSale& product : ServerContent<ProductRange>().Consumables) {
        int* daysLeft = held.DaysLeft.Find(product.Id);
        if (!daysLeft || *daysLeft == 0 || today.Includes(held.LastDeliveries[product.Id]))
            continue;
        held.LastDeliveries[product.Id] = today.Start;
        --*daysLeft;
        for (const Shared::Objects::Reward& reward : product.DailyRewards)
            ledger.Grant(reward);
        delivered.emplace_back(product.Name, DeliveryEffect, product.DailyRewards);
    }
    return delivered;
}

} // namespace Server
