#include "core/RecordTable.h"
#include "core/ServiceSettings.h"
#include "core/StoreReceipt.h"
#include "server/players/Passes.h"
#include "server/shop/DailyBoxes.h"
#include "server/shop/ProductRange.h"
#include "server/store/Migrations.h"
#include "server/system/ServerClock.h"
#include "server/testing/ServiceTest.h"
#include "shared/api/IHomeService.h"
#include "shared/api/IPresentService.h"
#include "shared/api/IPurchaseService.h"
#include "shared/consts/Consts.h"

namespace Server {
namespace {

using namespace Shared::Services;
using enum ApiStatusCode;
using Shared::Consts::PurchaseConsts;
using testing::IsEmpty;

constexpr const char* Diamonds = "yeli.diamond.3"; // 350 paid and 50 free ones
constexpr const char* Box = "yeli.box.breakfast";
constexpr const char* MonthPass = "yeli.pass.r2x";

class PurchaseServiceTest : public ServiceTest {
protected:
    static Date StoreTime() { return StartTime - ServerClock::RegionOffset; }

    StoreReceipt Bought(const char* productId)
    {
        return {.ProductId = productId,
                .TransactionId = fmt::format("transaction {}", ++_transactions),
                .PurchaseDate = StoreTime()};
    }

    StoreReceipt BoughtPass(int days = 30)
    {
        StoreReceipt receipt = Bought(MonthPass);
        receipt.Expiry = StoreTime().AddDays(days);
        return receipt;
    }

    // Returns the product itself, so that a test can change it.
    static ConsumableOnSale& Product(const char* productId)
    {
        auto& products = const_cast<ProductRange&>(ServerContent<ProductRange>()).Consumables;
        return *std::ranges::find(products, productId, &PurchaseItemBase::ProductId);
    }

    int StockOf(std::int64_t user, int stock) { return RecordOf(user)->Inventory.Stocks[stock]; }

    int _transactions = 0;
};

TEST_F(PurchaseServiceTest, TheAgeRisesOnTheBirthday)
{
    const std::pair<Date, int> cases[] = {
        {Date(2009, 4, 1), 16}, {Date(2009, 4, 2), 15}, {Date(2025, 4, 1), 0}, {Date(1903, 1, 1), 122}};
    for (const auto& [birth, age] : cases)
        EXPECT_EQ(NewPlayer().Call(IPurchaseService::SendDateOfBirthAsync, birth).Age, age) << birth;
}

TEST_F(PurchaseServiceTest, TheDateOfBirthCanBeSetOnlyOnce)
{
    TestDevice player = NewPlayer();
    const std::pair<Date, ApiStatusCode> tries[] = {{Date(2025, 4, 2), TermsNotValid},
                                                    {Date(), TermsNotValid},
                                                    {Date(2012, 1, 2), TestDevice::Accepted},
                                                    {Date(2000, 1, 2), LimitExceed}};
    for (const auto& [birth, status] : tries)
        EXPECT_EQ(player.StatusOf(IPurchaseService::SendDateOfBirthAsync, birth), status) << birth;
}

TEST_F(PurchaseServiceTest, APurchaseIsCreditedOnceAndToOnePlayer)
{
    TestDevice buyer = NewPlayer();
    TestDevice other = NewPlayer();
    const int paid = StockOf(1, 2);
    const int free = StockOf(1, 1);
    const std::string receipt = Bought(Diamonds).Sign();

    const auto reply = buyer.Call(IPurchaseService::PurchaseConsumableAsync, receipt);
    EXPECT_EQ(reply.Stocks, (OrderedMap<int, int>{{2, paid + 350}, {1, free + 50}}));
    EXPECT_FALSE(reply.Charge);
    EXPECT_EQ(buyer.Repeat(IPurchaseService::PurchaseConsumableAsync).Stocks, reply.Stocks);
    EXPECT_EQ(buyer.StatusOf(IPurchaseService::PurchaseConsumableAsync, receipt), PurchaseAlreadyConsumed);
    EXPECT_EQ(other.StatusOf(IPurchaseService::PurchaseConsumableAsync, receipt), PurchaseAlreadyConsumed);
    EXPECT_EQ(StockOf(1, 2), paid + 350);
    EXPECT_EQ(StockOf(2, 2), paid);
}

TEST_F(PurchaseServiceTest, APurchasedCardArrivesInThePresentBox)
{
    using Shared::Objects::Reward;
    const Reward card{RewardCategory::Card, 524001, 1}, tapes{RewardCategory::Stock, 101, 5};
    Product(Diamonds).Rewards = {card, tapes};
    TestDevice player = NewPlayer();
    const auto reply = player.Call(IPurchaseService::PurchaseConsumableAsync, Bought(Diamonds).Sign());
    EXPECT_EQ(reply.Stocks, (OrderedMap<int, int>{{tapes.Id, StockOf(1, tapes.Id)}}));
    EXPECT_FALSE(RecordOf(1)->Inventory.Cards.contains(card.Id));
    const auto presents = player.Call(IPresentService::GetAllPresentsAsync).Presents;
    EXPECT_TRUE(std::ranges::any_of(presents, [&](const auto& each) { return each.second.Reward == card; }));
}

TEST_F(PurchaseServiceTest, AnInvalidReceiptBringsNoItems)
{
    TestDevice player = NewPlayer();
    const auto before = RecordOf(1)->Inventory.Stocks;
    StoreReceipt altered = Bought("yeli.diamond.1");
    const std::string signature = altered.Sign().substr(altered.Sign().find('.'));
    altered.ProductId = Diamonds;
    const std::string forged = altered.Sign().substr(0, altered.Sign().find('.')) + signature;

    const std::pair<std::string, ApiStatusCode> consumables[] = {{"", PurchaseNotValid},
                                                                 {"{}.", PurchaseNotValid},
                                                                 {forged, PurchaseNotValid},
                                                                 {Bought("yeli.unknown").Sign(), PurchaseNotValid},
                                                                 {BoughtPass().Sign(), PurchaseTypeDifferent}};
    for (const auto& [receipt, status] : consumables)
        EXPECT_EQ(player.StatusOf(IPurchaseService::PurchaseConsumableAsync, receipt), status) << receipt;
    EXPECT_EQ(player.StatusOf(IPurchaseService::GetOrUpdateSubscriptionLimitAsync, std::optional(forged)),
              PurchaseNotValid);
    EXPECT_EQ(
        player.StatusOf(IPurchaseService::GetOrUpdateSubscriptionLimitAsync, std::optional(Bought(Diamonds).Sign())),
        PurchaseTypeDifferent);
    EXPECT_EQ(RecordOf(1)->Inventory.Stocks, before);
}

TEST_F(PurchaseServiceTest, MonthlyPurchaseCountsResetInTheNextMonth)
{
    constexpr const char* MonthlyPack = "yeli.pack.batteries";
    TestDevice player = NewPlayer();
    player.Call(IPurchaseService::SendDateOfBirthAsync, Date(2000, 1, 1));
    const auto countAndCharge = [&] {
        const PurchaseItems items = player.Call(IPurchaseService::GetListAsync);
        const auto pack = std::ranges::find(items.Consumables, MonthlyPack, &PurchaseItemBase::ProductId);
        return std::pair(pack->PurchaseCount, items.Charge.value().ChargeThisMonth);
    };

    player.Call(IPurchaseService::PurchaseConsumableAsync, Bought(MonthlyPack).Sign());
    const auto reply = player.Call(IPurchaseService::PurchaseConsumableAsync, Bought(MonthlyPack).Sign());
    EXPECT_EQ(reply.PurchaseCounts, (OrderedMap<int, int>{{212, 2}}));
    EXPECT_EQ(reply.Charge.value().ChargeThisMonth, 180);
    EXPECT_EQ(countAndCharge(), std::pair(2, 180));
    Pass(TimeSpan::FromDays(30));
    EXPECT_EQ(countAndCharge(), std::pair(0, 0));
}

TEST_F(PurchaseServiceTest, ADailyBoxBringsItemsForThirtyDays)
{
    TestDevice player = NewPlayer();
    const auto visit = [&] { return player.Call(IHomeService::GetHomeDataAsync, std::vector<std::int64_t>()); };
    EXPECT_THAT(visit().DailyBoxes, IsEmpty());

    const Date end = StartTime.StartOfDay().AddHours(6).AddDays(30);
    const auto reply = player.Call(IPurchaseService::PurchaseConsumableAsync, Bought(Box).Sign());
    EXPECT_EQ(reply.ExpiresAt, (OrderedMap<int, Date>{{301, end}}));

    int deliveries = 0;
    for (int day = 0; day < 40; ++day) {
        const HomeDataResponse home = visit();
        deliveries += static_cast<int>(home.DeliveryPresents.size());
        EXPECT_EQ(home.DailyBoxes.contains(301), day < 37) << day;
        EXPECT_THAT(visit().DeliveryPresents, IsEmpty());
        Pass(TimeSpan::FromDays(1));
    }
    EXPECT_EQ(deliveries, 30);

    player.Call(IPurchaseService::PurchaseConsumableAsync, Bought(Box).Sign());
    const auto renewed = player.Call(IPurchaseService::PurchaseConsumableAsync, Bought(Box).Sign());
    EXPECT_EQ(renewed.ExpiresAt.at(301), end.AddDays(10 + 60));
}

TEST_F(PurchaseServiceTest, ADiscontinuedDailyBoxContinuesItsDeliveries)
{
    TestDevice player = NewPlayer();
    player.Call(IPurchaseService::PurchaseConsumableAsync, Bought(Box).Sign());
    Product(Box).EndAt = StartTime;
    const Shared::Objects::Reward daily{RewardCategory::Stock, 906, 7}; // an item that nothing else brings
    Product(Box).DailyRewards = {daily};
    Pass(TimeSpan::FromDays(1));
    const int before = StockOf(1, daily.Id);
    const HomeDataResponse home = player.Call(IHomeService::GetHomeDataAsync, {});
    EXPECT_EQ(home.DeliveryPresents.size(), 1u);
    EXPECT_EQ(StockOf(1, daily.Id), before + daily.Num);
    EXPECT_THAT(home.DailyBoxes, IsEmpty());
}

TEST_F(PurchaseServiceTest, AWrongClockDoesNotShortenADailyBox)
{
    for (const int daysOff : {-60, 900}) {
        _server.Clock().SetDate(StartTime.AddDays(daysOff));
        TestDevice player = NewPlayer();
        player.Call(IPurchaseService::PurchaseConsumableAsync, Bought(Box).Sign());
        int deliveries = 0;
        for (int day = 0; day < 40; ++day) {
            deliveries += static_cast<int>(player.Call(IHomeService::GetHomeDataAsync, {}).DeliveryPresents.size());
            _server.Clock().SetDate(StartTime.AddDays(day));
        }
        EXPECT_EQ(deliveries, 30) << daysOff;
    }
}

// The record as older versions stored it, when each box had an end date.
struct OldBoxes {
    OrderedMap<int, Date> Ends;
    OrderedMap<int, Date> LastDeliveries;

    static const RecordTable<OldBoxes>& Describe()
    {
        static const RecordTable<OldBoxes> table{
            "HeldBoxes", {0, "Ends", &OldBoxes::Ends}, {1, "LastDeliveries", &OldBoxes::LastDeliveries}};
        return table;
    }
};

TEST_F(PurchaseServiceTest, OldAccountsKeepTheirPaidDailyBoxesAndPasses)
{
    TestDevice player = NewPlayer();
    player.Call(IPurchaseService::PurchaseConsumableAsync, Bought(Box).Sign());
    player.Call(IPurchaseService::GetOrUpdateSubscriptionLimitAsync, std::optional(BoughtPass(-20).Sign()));
    const Date today = StartTime.StartOfDay().AddHours(6);
    // All numbers are days from today.
    const struct {
        int End;
        std::optional<int> LastDelivery;
        int NewEnd;
    } boxes[] = {{11, 0, 11}, {0, -1, 0}, {-60, -90, 29}, {-60, std::nullopt, 30}, {900, 0, 31}};
    for (const auto& [end, last, newEnd] : boxes) {
        AsUser(1, [&](Call& call) {
            auto& old = call.Record<OldBoxes>();
            old.Ends[301] = today.AddDays(end);
            if (last)
                old.LastDeliveries[301] = today.AddDays(*last);
            else
                old.LastDeliveries = {};
            call.Store().Run("DELETE FROM account_parts WHERE name LIKE 'daily boxes%' OR name LIKE 'passes%'");
        });
        CompleteOldAccounts(_server);
        AsUser(1, [&](Call& call) {
            EXPECT_EQ(DailyBoxes(call).EndOf(301), today.AddDays(newEnd)) << end;
            EXPECT_EQ(call.Record<Passes>().EndOf(PurchaseConsts::R2XPassId), StartTime.AddDays(30));
        });
    }
}

TEST_F(PurchaseServiceTest, APassExpiresOnTheDateInItsReceipt)
{
    TestDevice player = NewPlayer();
    TestDevice other = NewPlayer();
    const std::optional receipt = BoughtPass().Sign();
    const auto ask = [](TestDevice& device, const std::optional<std::string>& text) {
        return device.Call(IPurchaseService::GetOrUpdateSubscriptionLimitAsync, text).at(PurchaseConsts::R2XPassId);
    };

    EXPECT_FALSE(ask(player, std::nullopt).ExpireAt);
    for (int time = 0; time < 2; ++time) {
        const SubscriptionResponse pass = ask(player, receipt);
        EXPECT_EQ(pass.ExpireAt, StartTime.AddDays(30));
        EXPECT_EQ(pass.RewardRestCount, 2);
    }
    EXPECT_EQ(other.StatusOf(IPurchaseService::GetOrUpdateSubscriptionLimitAsync, receipt), PurchaseAlreadySubscribed);
    EXPECT_FALSE(ask(other, std::nullopt).ExpireAt);
    EXPECT_EQ(player.Call(IPresentService::GetAllPresentsAsync).Presents.size(),
              other.Call(IPresentService::GetAllPresentsAsync).Presents.size() + 1);
}

TEST_F(PurchaseServiceTest, BonusesAddedToThePassAreGivenOnceToEarlierBuyers)
{
    TestDevice player = NewPlayer();
    // The pass has five bonuses. The player has already got two of them, for 1 and for 6 purchases.
    AsUser(1, [](Call& call) {
        call.Record<Passes>().Purchases = {{PurchaseConsts::R2XPassId, 7}};
        call.Record<Passes>().PaidBonuses = {{PurchaseConsts::R2XPassId, {1, 6}}};
    });
    const auto presents = [&] {
        player.Call(IHomeService::GetHomeDataAsync, {});
        return std::ranges::count_if(player.Call(IPresentService::GetAllPresentsAsync).Presents,
                                     [](const auto& entry) { return entry.second.Message.contains("PASS"); });
    };
    EXPECT_EQ(presents(), 1);
    EXPECT_EQ(presents(), 1) << "the bonus must be paid only once";
}

TEST_F(PurchaseServiceTest, TheStoreSellsEveryProductAtItsListedPrice)
{
    const auto& range = ServerContent<ProductRange>();
    std::vector<PurchaseItemBase> products(range.Consumables.begin(), range.Consumables.end());
    products.insert(products.end(), range.Passes.begin(), range.Passes.end());
    for (const PurchaseItemBase& product : products) {
        const auto& articles = ServiceSettings::Instance().StoreArticles;
        const auto article = std::ranges::find(articles, product.ProductId, &StoreArticle::Id);
        ASSERT_NE(article, articles.end()) << product.ProductId;
        EXPECT_EQ(article->Price, product.Price) << product.ProductId;
        EXPECT_EQ(std::ranges::count(products, product.Id, &PurchaseItemBase::Id), 1) << product.ProductId;
    }
}

TEST_F(PurchaseServiceTest, EveryDailyBoxHasRewardsAndADuration)
{
    for (const ConsumableOnSale& product : ServerContent<ProductRange>().Consumables)
        EXPECT_EQ(product.Type == PurchaseType::DailyBox, product.Days > 0 && !product.DailyRewards.empty())
            << product.ProductId;
}

} // namespace
} // namespace Server
