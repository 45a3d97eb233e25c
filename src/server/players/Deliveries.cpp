#include "server/players/Deliveries.h"

#include "master/items/ExchangeMaster.h"
#include "server/calls/Routes.h"
#include "server/players/Ledger.h"
#include "server/players/PresentBox.h"

namespace Server {

using Shared::Objects::Present;
using Shared::Objects::Reward;

namespace {

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS deliveries (present INTEGER PRIMARY KEY, user INTEGER, shop INTEGER);"
                  "CREATE INDEX IF NOT EXISTS deliveries_of_user ON deliveries (user)");
});

} // namespace

void Deliveries::Order(const Reward& reward, const ExchangeMaster* shop)
{
    const std::int64_t present =
        PresentBox(_call).Put(reward, fmt::format("在「{}」訂的東西。", shop->Name), shop->DeliveryDate);
    _call.Store().Run("INSERT INTO deliveries VALUES (?, ?, ?)", {present, _call.UserId(), shop->Id});
}

std::vector<Deliveries::Arrival> Deliveries::Receive(Ledger& ledger)
{
    OrderedMap<std::int64_t, int> shops;
    for (const auto& [present, shop] : _call.Store().Select<std::int64_t, int>(
             "SELECT present, shop FROM deliveries WHERE user = ?", {_call.UserId()}))
        shops.insert_or_assign(present, shop);
    if (shops.empty())
        return {};

    PresentBox box(_call);
    OrderedMap<int, Arrival> arrivals; // by shop id
    for (const Present& present : box.List(Date::Max())) {
        const int* shopId = shops.Find(present.Id);
        if (!shopId || present.CreatedAt > _call.Now())
            continue;
        if (const ExchangeMaster* shop = ExchangeMaster::GetOrDefault(*shopId)) {
            auto& [title, effect, rewards] = arrivals[shop->Id];
            title = shop->Name;
            effect = shop->DeliveryEffectId;
            rewards.push_back(present.Reward);
            box.MarkClaimed(present, present.Reward.Num);
            ledger.Grant(present.Reward);
        }
        _call.Store().Run("DELETE FROM deliveries WHERE present = ?", {present.Id});
    }

    std::vector<Arrival> received;
    for (auto& [shop, arrival] : arrivals)
        received.push_back(std::move(arrival));
    return received;
}

} // namespace Server
