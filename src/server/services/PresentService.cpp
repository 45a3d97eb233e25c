#include "core/Numbers.h"
#include "master/items/StockMaster.h"
#include "server/calls/Routes.h"
#include "server/players/Ledger.h"
#include "server/players/PresentBox.h"
#include "shared/Player.h"
#include "shared/api/IPresentService.h"

namespace Server {
using namespace Shared::Objects;
using namespace Shared::Services;
namespace {

constexpr int DaysOfPresentHistory = 7;

PresentResponse GetAllPresents(Call& call)
{
    PresentResponse reply;
    for (const Present& present : PresentBox(call).List(call.Now().AddDays(-DaysOfPresentHistory))) {
        if (present.CreatedAt > call.Now())
            reply.Deliveries.push_back(present);
        else
            reply.Presents.insert_or_assign(present.Id, present);
    }
    return reply;
}

int AmountThatFits(const Reward& reward)
{
    const StockMaster* stock = reward.Category == RewardCategory::Stock ? StockMaster::Get(reward.Id) : nullptr;
    if (!stock || stock->Category == StockCategory::Random)
        return reward.Num;
    return Clamp(stock->MaxAmount - Player::GetStockNum(stock->Id), 0, reward.Num);
}

// Grants the presents. Items for which the player has no room stay in the box. If there is no room for any of them, the
// call is refused.
PresentResponse ClaimPresents(Call& call, const std::vector<std::int64_t>& ids)
{
    PresentBox box(call);
    OrderedMap<std::int64_t, Present> own;
    for (const Present& present : box.List(Date::Min()))
        own.insert_or_assign(present.Id, present);

    Ledger ledger(call);
    PresentResponse reply{.Inventory = ledger.Changes()};
    bool lacksRoom = false;
    for (const std::int64_t id : ids) {
        const Present* present = own.Find(id);
        Require(present != nullptr, ApiStatusCode::BadRequest);
        Require(present->CreatedAt <= call.Now(), ApiStatusCode::TermsNotValid);
        if (present->ReceivedAt || reply.Presents.contains(id))
            continue;
        const int amount = AmountThatFits(present->Reward);
        if (amount == 0 && present->Reward.Num > 0) {
            lacksRoom = true;
            continue;
        }
        ledger.Grant({present->Reward.Category, present->Reward.Id, amount});
        for (const Present& changed : box.MarkClaimed(*present, amount))
            reply.Presents.insert_or_assign(changed.Id, changed);
    }
    Require(!lacksRoom || !reply.Presents.empty(), ApiStatusCode::RewardLimitExceed);
    return reply;
}

void LeaveVeteranSomePresents(Call& call)
{
    PresentBox box(call);
    const Date now = call.Now();
    box.Put({RewardCategory::Stock, StockMaster::CoinId, 3000}, "水退之後，在你家門口撿到的。", now.AddDays(-2));
    box.Put({RewardCategory::Stock, StockMaster::FreeDiamondId, 50}, "昨晚停電，里辦公處向各位致歉。", now.AddDays(-1));
    box.Put({RewardCategory::Stock, StockMaster::SoundShellId, 20}, "還在路上，船開得很慢。", now.AddDays(3));
}

const Service presentService([](Routes& routes) {
    routes.On(IPresentService::GetAllPresentsAsync, GetAllPresents);
    routes.On(IPresentService::ClaimAsync, ClaimPresents);
    routes.ForVeterans(LeaveVeteranSomePresents);
});

} // namespace
} // namespace Server
