#include "core/ServiceSettings.h"
#include "core/StoreReceipt.h"
#include "master/items/RewardMaster.h"
#include "server/calls/Routes.h"
#include "server/players/Ledger.h"
#include "server/players/Passes.h"
#include "server/players/PresentBox.h"
#include "server/players/ResetPeriod.h"
#include "server/services/HomeNews.h"
#include "server/shop/DailyBoxes.h"
#include "server/shop/ProductRange.h"
#include "server/shop/PurchaseLog.h"
#include "server/system/ServerClock.h"
#include "shared/api/IPurchaseService.h"
#include "shared/consts/Consts.h"

namespace Server {

using namespace Shared::Services;
using Shared::Consts::PurchaseConsts;

namespace {

int AgeOn(Date day, Date birth)
{
    const bool hadBirthday = std::pair(day.Month(), day.Day()) >= std::pair(birth.Month(), birth.Day());
    return day.Year() - birth.Year() - (hadBirthday ? 0 : 1);
}

std::optional<ChargeResponse> ChargeOf(Call& call)
{
    const auto birth = call.Store().Find<Date>("SELECT born FROM births WHERE user = ?", {call.UserId()});
    if (!birth)
        return std::nullopt;
    return ChargeResponse{AgeOn(call.Now(), *birth), PurchaseLog(call).SpentThisMonth()};
}

ChargeResponse SendDateOfBirth(Call& call, Date dateOfBirth)
{
    const Date birth = dateOfBirth.StartOfDay();
    Require(!call.Store().Find<Date>("SELECT born FROM births WHERE user = ?", {call.UserId()}),
            ApiStatusCode::LimitExceed);
    Require(birth.Year() >= EarliestYearOfBirth && birth <= call.Now(), ApiStatusCode::TermsNotValid);
    call.Store().Run("INSERT INTO births VALUES (?, ?)", {call.UserId(), birth});
    return *ChargeOf(call);
}

int CountSinceReset(Call& call, const ConsumableOnSale& product)
{
    return PurchaseLog(call).CountOf(product.Id,
                                     PeriodOfLimit(product.ResetType, product.ResetValue, product.StartAt, call.Now()));
}

// Fills in the reward of the pass's next bonus, and how many purchases are still missing for it.
template <class Reply> void ShowNextBonus(const PassOnSale& pass, int purchases, Reply& reply)
{
    const auto next = std::ranges::upper_bound(pass.Bonuses, purchases, {}, &PassOnSale::Bonus::Purchases);
    if (next != pass.Bonuses.end()) {
        reply.NextRewardId = next->RewardId;
        reply.RewardRestCount = next->Purchases - purchases;
    }
}

PurchaseItems GetList(Call& call)
{
    PurchaseItems items{.Charge = ChargeOf(call)};
    for (const ConsumableOnSale& product : ServerContent<ProductRange>().Consumables) {
        if (!product.IsOnSale(call.Now()))
            continue;
        ConsumablePurchaseItem& item = items.Consumables.emplace_back(product);
        item.PurchaseCount = CountSinceReset(call, product);
        item.ExpireAt = DailyBoxes(call).EndOf(product.Id);
    }
    for (const PassOnSale& pass : ServerContent<ProductRange>().Passes) {
        SubscriptionPurchaseItem& item = items.Subscriptions.emplace_back(pass);
        ShowNextBonus(pass, call.Record<Passes>().Purchases[pass.Id], item);
    }
    return items;
}

// Returns the receipt's product. Refuses the call if our store has not signed the receipt, or if the product is not in
// `range`. If the product is in `otherKind` instead, for example a pass and not a consumable, the status is
// PurchaseTypeDifferent.
template <class Product>
const Product& ProductOf(const std::optional<StoreReceipt>& receipt, const std::vector<Product>& range,
                         const auto& otherKind)
{
    Require(receipt.has_value(), ApiStatusCode::PurchaseNotValid, "The receipt is not signed with our STORE_KEY");
    const auto product = std::ranges::find(range, receipt->ProductId, &PurchaseItemBase::ProductId);
    if (product == range.end()) {
        const bool isOther = std::ranges::count(otherKind, receipt->ProductId, &PurchaseItemBase::ProductId) > 0;
        throw Refusal(isOther ? ApiStatusCode::PurchaseTypeDifferent : ApiStatusCode::PurchaseNotValid);
    }
    return *product;
}

// What was paid for is granted even if the product is no longer on sale, or if its limit was reached meanwhile.
ConsumablePurchaseResponse PurchaseConsumable(Call& call, const std::string& receiptText)
{
    const auto receipt = StoreReceipt::Verify(receiptText);
    const auto& range = ServerContent<ProductRange>();
    const ConsumableOnSale& product = ProductOf(receipt, range.Consumables, range.Passes);
    PurchaseLog log(call);
    Require(!log.BuyerOf(*receipt), ApiStatusCode::PurchaseAlreadyConsumed);
    log.Enter(*receipt, product);

    Ledger ledger(call);
    for (const Shared::Objects::Reward& reward : product.Rewards) {
        // The reply can report only stocks. Anything else goes to the present box, otherwise the client would not know
        // of it.
        if (reward.Category == RewardCategory::Stock)
            ledger.Grant(reward);
        else
            PresentBox(call).Put(reward, product.Name, call.Now());
    }
    ConsumablePurchaseResponse reply{.Stocks = ledger.Changes()->Stocks, .Charge = ChargeOf(call)};
    reply.PurchaseCounts[product.Id] = CountSinceReset(call, product);
    if (product.Type == PurchaseType::DailyBox) {
        DailyBoxes boxes(call);
        boxes.Extend(product);
        reply.ExpiresAt[product.Id] = *boxes.EndOf(product.Id);
    }
    return reply;
}

// Puts the bonuses for which the player has bought enough passes into the present box. Each bonus is paid once. A bonus
// that is added to a product later is also paid to players who had already bought enough passes by then.
void PayBonuses(Call& call)
{
    auto& passes = call.Record<Passes>();
    for (const PassOnSale& pass : ServerContent<ProductRange>().Passes)
        for (const PassOnSale::Bonus& bonus : pass.Bonuses)
            if (bonus.Purchases <= passes.Purchases[pass.Id] && passes.PaidBonuses[pass.Id].insert(bonus.Purchases))
                PresentBox(call).Put(RewardMaster::Get(bonus.RewardId)->ToReward(), pass.Name, call.Now());
}

// Older versions paid bonuses without storing them in PaidBonuses. Enters these bonuses there, so that PayBonuses()
// does not pay them again.
void NotePaidBonuses(Call& call)
{
    auto& passes = call.Record<Passes>();
    for (const int purchases : {1, 3, 6, 9, 12})
        if (purchases <= passes.Purchases[PurchaseConsts::R2XPassId])
            passes.PaidBonuses[PurchaseConsts::R2XPassId].insert(purchases);
}

const HomeNews lateBonuses([](Call& call, HomeDataResponse&) { PayBonuses(call); });

void BeginPass(Call& call, const PassOnSale& pass, const StoreReceipt& receipt)
{
    PurchaseLog(call).Enter(receipt, pass);
    Passes::ExtendTo(call, pass.Id, receipt.Expiry.value_or(receipt.PurchaseDate) + ServerClock::RegionOffset);
    ++call.Record<Passes>().Purchases[pass.Id];
    PayBonuses(call);
}

// Clients send the receipt of a running pass again and again, so only a new receipt begins a pass.
OrderedMap<int, SubscriptionResponse> GetOrUpdateSubscriptionLimit(Call& call,
                                                                   const std::optional<std::string>& receiptText)
{
    const auto& range = ServerContent<ProductRange>();
    if (receiptText) {
        const auto receipt = StoreReceipt::Verify(*receiptText);
        const PassOnSale& pass = ProductOf(receipt, range.Passes, range.Consumables);
        const auto buyer = PurchaseLog(call).BuyerOf(*receipt);
        Require(!buyer || buyer == call.UserId(), ApiStatusCode::PurchaseAlreadySubscribed);
        if (!buyer)
            BeginPass(call, pass, *receipt);
    }

    OrderedMap<int, SubscriptionResponse> subscriptions;
    auto& passes = call.Record<Passes>();
    for (const PassOnSale& pass : range.Passes) {
        SubscriptionResponse& subscription = subscriptions[pass.Id];
        subscription.ExpireAt = passes.EndOf(pass.Id);
        ShowNextBonus(pass, passes.Purchases[pass.Id], subscription);
    }
    return subscriptions;
}

// In older versions, a pass could be over as soon as it was bought: the receipt had the machine's date, even if the
// server's clock was set to another week. Such passes now run for their full time from the day of the purchase.
void RepairVoidPasses(Call& call)
{
    for (const PassOnSale& pass : ServerContent<ProductRange>().Passes)
        if (const auto bought = PurchaseLog(call).LatestOf(pass.Id))
            Passes::ExtendTo(call, pass.Id, bought->AddDays(ServiceSettings::Instance().StoreSubscriptionDays));
}

const Service service([](Routes& routes) {
    routes.AccountPart("bonuses of passes are noted", NotePaidBonuses);
    routes.AccountPart("passes run from the day of their purchase", RepairVoidPasses);
    routes.Tables("CREATE TABLE IF NOT EXISTS births (user INTEGER PRIMARY KEY, born INTEGER)");
    routes.On(IPurchaseService::SendDateOfBirthAsync, SendDateOfBirth);
    routes.On(IPurchaseService::GetListAsync, GetList);
    routes.On(IPurchaseService::PurchaseConsumableAsync, PurchaseConsumable);
    routes.On(IPurchaseService::GetOrUpdateSubscriptionLimitAsync, GetOrUpdateSubscriptionLimit);
    routes.ForVeterans([](Call& call) {
        for (const int pass : {PurchaseConsts::R2XPassId, PurchaseConsts::LivePassId})
            Passes::Extend(call, pass, 30);
    });
});

} // namespace

} // namespace Server
