#include "server/calls/Routes.h"
#include "server/players/Deliveries.h"
#include "server/players/ExchangeBook.h"
#include "server/players/Ledger.h"
#include "server/progress/Progress.h"
#include "shared/Player.h"
#include "shared/api/IExchangeService.h"

#include <utility>

namespace Server {
using namespace Shared::Objects;
using namespace Shared::Services;
namespace {

int TimesCount(int amount, int count)
{
    const std::int64_t product = std::int64_t{amount} * count;
    Require(std::in_range<int>(product), ApiStatusCode::BadRequest);
    return static_cast<int>(product);
}

// Whether the player would pay for a useless second copy of a movie, song or stamp, which can be owned only once. For
// movies, a copy that the player already has counts too. Songs and stamps that the player already has are refused by
// ExchangeItemModel::AllowShow().
bool BuysSecondCopy(const ExchangeItemMaster* item, int count)
{
    if (item->RewardCategory == RewardCategory::Movie)
        return count > 1 || Player::HasMovie(item->RewardId);
    return count > 1
           && (item->RewardCategory == RewardCategory::Music || item->RewardCategory == RewardCategory::Stamp);
}

void RequireOnOffer(Call& call, const ExchangeItemMaster* item, int count)
{
    Require(item->IsValidTerm(), ApiStatusCode::TermsNotValid);
    Require(ExchangeItemModel::AllowShow(item) && !BuysSecondCopy(item, count), ApiStatusCode::RewardLimitExceed);
    const auto offers = ExchangeItemModel::OffersOf(item->Exchange(), ExchangeBook(call).Counts());
    const auto offer = std::ranges::find(offers, item, &ExchangeItemModel::Master);
    Require(offer != offers.end() && !offer->GetConditionCard(), ApiStatusCode::ConditionNotSatisfied);
    Require(count <= offer->RemainingCount(), ApiStatusCode::LimitExceed);
}

// If several copies of a card are bought, all but the first are granted as spare copies. If they were granted as cards,
// the player would get shells for them, although shells are their price.
std::vector<Reward> GoodsOf(const ExchangeItemMaster* item, int count)
{
    Reward reward = item->ToReward();
    if (reward.Category == RewardCategory::Card && count > 1)
        return {reward, {RewardCategory::DuplicateCard, reward.Id, count - 1}};
    reward.Num = TimesCount(reward.Num, count);
    return {reward};
}

Inventory ExchangeOffer(Call& call, int itemId, int count)
{
    const ExchangeItemMaster* item = ExchangeItemMaster::GetOrDefault(itemId);
    // An offer that is over may have been removed from the tables while the player still had it on the screen.
    // BadRequest would send the client to the title screen, so the status is TermsNotValid.
    Require(item != nullptr, ApiStatusCode::TermsNotValid);
    Require(count > 0, ApiStatusCode::BadRequest);
    RequireOnOffer(call, item, count);

    Ledger ledger(call);
    for (const auto& [stockId, amount] : item->GetRequiredStocks())
        ledger.Spend(stockId, TimesCount(amount, count));
    const ExchangeMaster* shop = item->Exchange();
    for (const Reward& goods : GoodsOf(item, count)) {
        if (shop->DeliveryEffectId > 0)
            Deliveries(call).Order(goods, shop);
        else
            ledger.Grant(goods);
    }
    ExchangeBook(call).Enter(item, count);
    call.Report(Progress::Exchanged{itemId, count});

    // A random item is a stock that is opened when the player buys it. ConvertedRewards then lists its contents. The
    // shop's screen shows these contents by itself, and the client would show the list a second time. So the list is
    // emptied.
    Inventory changes = *ledger.Changes();
    if (item->RewardCategory == RewardCategory::Stock)
        changes.ConvertedRewards.clear();
    return changes;
}

const Service exchangeService([](Routes& routes) {
    routes.On(IExchangeService::GetLimitExchangeCountAsync, [](Call& call) { return ExchangeBook(call).Counts(); });
    routes.On(IExchangeService::GetPollingNumberAsync, [](Call& call) { return ExchangeBook(call).Votes(); });
    routes.On(IExchangeService::ExchangeAsync, ExchangeOffer);
});

} // namespace
} // namespace Server
