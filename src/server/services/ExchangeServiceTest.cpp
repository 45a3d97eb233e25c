#include "master/cards/CardMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/system/GameDay.h"
#include "master/testing/FillTable.h"
#include "server/testing/ServiceTest.h"
#include "shared/api/IExchangeService.h"
#include "shared/api/IPresentService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using enum ApiStatusCode;
using testing::ElementsAre;
using testing::Pair;

class ExchangeServiceTest : public ServiceTest {
protected:
    static constexpr int Shop = 1, Boat = 2, Vote = 3;
    static constexpr int Shell = 9902, Tape = 101, LockedHonor = 207, KeyCard = 731001, AnyCard = 524001;

    ExchangeServiceTest()
    {
        FillTable<ExchangeMaster>({{.Id = Shop},
                                   {.Id = Boat, .DeliveryEffectId = 1, .DeliveryDate = StartTime.AddDays(2)},
                                   {.Id = Vote, .IsPollingPlace = true}});
        FillTable<ExchangeItemMaster>({});
        _server.RunCommand("give 1 Stock 9902 1000");
    }

    // Adds an offer to the shop, and returns its id. The offer is two tapes for ten shells, unless `change` alters it.
    static int Offer(const std::function<void(ExchangeItemMaster&)>& change = [](auto&) {})
    {
        int id = 0;
        EditTable<ExchangeItemMaster>([&](std::vector<ExchangeItemMaster>& rows) {
            id = static_cast<int>(rows.size()) + 1;
            rows.push_back({.Id = id,
                            .ExchangePrimaryKey = Shop,
                            .RewardCategory = RewardCategory::Stock,
                            .RewardId = Tape,
                            .RewardAmount = 2,
                            .StartDate = StartTime.AddDays(-1),
                            .EndDate = StartTime.AddDays(99),
                            .RequiredStockId1 = Shell,
                            .RequiredAmount1 = 10});
            change(rows.back());
        });
        return id;
    }

    static int OfferOf(RewardCategory category, int rewardId)
    {
        return Offer([&](auto& row) { row.RewardCategory = category, row.RewardId = rewardId, row.RewardAmount = 1; });
    }

    ApiStatusCode Try(int offer, int count) { return _buyer.StatusOf(IExchangeService::ExchangeAsync, offer, count); }
    int Held(int stockId) { return RecordOf(1)->Inventory.Stocks[stockId]; }

    TestDevice _buyer = NewPlayer();
};

TEST_F(ExchangeServiceTest, ARepeatedRequestIsChargedOnce)
{
    const int offer = Offer();
    EXPECT_EQ(Try(offer, 3), TestDevice::Accepted);
    const int shells = Held(Shell), tapes = Held(Tape);

    const auto reply = _buyer.Call(IExchangeService::ExchangeAsync, offer, 4);
    _buyer.Repeat(IExchangeService::ExchangeAsync);

    EXPECT_THAT(reply.Stocks, ElementsAre(Pair(Shell, shells - 40), Pair(Tape, tapes + 8)));
    EXPECT_EQ(Held(Shell), shells - 40);
    EXPECT_THAT(_buyer.Call(IExchangeService::GetLimitExchangeCountAsync), ElementsAre(Pair(offer, 3 + 4)));
}

TEST_F(ExchangeServiceTest, ARefusedPurchaseCostsNothing)
{
    const int plain = Offer();
    const int limited = Offer([](auto& row) { row.ExchangeCount = 2; });
    const std::tuple<int, int, ApiStatusCode> cases[] = {
        {777, 1, TermsNotValid},
        {plain, 0, BadRequest},
        {plain, -1, BadRequest},
        {plain, 429'496'730, BadRequest}, // the price, ten shells for each, would overflow to 4 shells
        {plain, 5000, StockNotEnough},
        {limited, 3, LimitExceed},
        {Offer([](auto& row) { row.RequiredStockId2 = 9903, row.RequiredAmount2 = 9999; }), 1, StockNotEnough},
        {Offer([](auto& row) { row.EndDate = StartTime.AddSeconds(-1); }), 1, TermsNotValid},
        {Offer([&](auto& row) { row.PrerequisiteItems = {limited}; }), 1, ConditionNotSatisfied},
        {OfferOf(RewardCategory::Honor, LockedHonor), 1, ConditionNotSatisfied},
        {OfferOf(RewardCategory::Stamp, 7), 2, RewardLimitExceed},
    };
    const int shells = Held(Shell);
    for (const auto& [offer, count, status] : cases)
        EXPECT_EQ(Try(offer, count), status) << offer << " " << count;
    EXPECT_EQ(Held(Shell), shells);
    EXPECT_THAT(_buyer.Call(IExchangeService::GetLimitExchangeCountAsync), ElementsAre());
}

TEST_F(ExchangeServiceTest, OffersOpenWhenTheirConditionsAreMet)
{
    const int first = Offer([](auto& row) { row.ExchangeCount = 1; });
    const int second = Offer([&](auto& row) { row.PrerequisiteItems = {first, 777}; });
    const int honor = OfferOf(RewardCategory::Honor, LockedHonor);

    for (const int offer : {first, second, OfferOf(RewardCategory::Card, KeyCard), honor})
        EXPECT_EQ(Try(offer, 1), TestDevice::Accepted) << offer;
    EXPECT_EQ(Try(honor, 1), RewardLimitExceed);
}

TEST_F(ExchangeServiceTest, PlayersCannotBuyMoreCopiesOfACardThanTheyCanUse)
{
    const int offer = OfferOf(RewardCategory::Card, AnyCard);
    const int stack = CardMaster::Get(AnyCard)->MaxStackCount(), shells = Held(Shell);
    ASSERT_GE(stack, 2);

    EXPECT_EQ(Try(offer, stack + 2), LimitExceed);
    EXPECT_TRUE(_buyer.Call(IExchangeService::ExchangeAsync, offer, 2).Cards.contains(AnyCard));
    EXPECT_EQ(Try(offer, stack), LimitExceed);
    EXPECT_EQ(_buyer.Call(IExchangeService::ExchangeAsync, offer, stack - 1).DuplicateCards.at(AnyCard), stack);
    EXPECT_EQ(Try(offer, 1), RewardLimitExceed);
    EXPECT_EQ(Held(Shell), shells - 10 * (stack + 1));
}

TEST_F(ExchangeServiceTest, PurchaseLimitsResetWhenTheGameDayBegins)
{
    // It is noon on Tuesday, 1 April, and all offers have been on sale since the day before. Each row has the ResetType
    // and ResetValue of an offer, and the day in April on which its purchase limit is first reset. The rows are sorted
    // by this day, because the test moves the clock forward from row to row.
    const std::tuple<DateSelectCategory, int, int> resets[] = {
        {DateSelectCategory::Daily, 1, 2},   {DateSelectCategory::Daily, 3, 3},     {DateSelectCategory::Weekly, 8, 7},
        {DateSelectCategory::Monthly, 9, 9}, {DateSelectCategory::Monthly, 31, 30},
    };
    std::vector<int> offers;
    for (const auto& [type, value, day] : resets) {
        offers.push_back(
            Offer([&](auto& row) { row.ExchangeCount = 1, row.ResetType = type, row.ResetValue = value; }));
        ASSERT_EQ(Try(offers.back(), 1), TestDevice::Accepted);
    }

    Date now = StartTime;
    for (std::size_t index = 0; index < offers.size(); ++index) {
        const Date reset = StartOfGameDay(Date(2025, 4, std::get<2>(resets[index]), 12));
        Pass(reset.AddSeconds(-1) - now);
        _buyer = DeviceOf(1);
        EXPECT_EQ(Try(offers[index], 1), LimitExceed) << index;
        Pass(TimeSpan::FromSeconds(1));
        _buyer = DeviceOf(1);
        EXPECT_EQ(Try(offers[index], 1), TestDevice::Accepted) << index;
        EXPECT_EQ(_buyer.Call(IExchangeService::GetLimitExchangeCountAsync).at(offers[index]), 1);
        now = reset;
    }
}

TEST_F(ExchangeServiceTest, AReturningOfferResetsItsPurchaseLimit)
{
    const int offer = Offer([](auto& row) { row.ExchangeCount = 1; });
    ASSERT_EQ(Try(offer, 1), TestDevice::Accepted);
    ASSERT_EQ(Try(offer, 1), LimitExceed);
    Pass(TimeSpan::FromHours(2));
    EditTable<ExchangeItemMaster>([](auto& rows) { rows.back().StartDate = StartTime.AddHours(1); });
    EXPECT_EQ(Try(offer, 1), TestDevice::Accepted);
    EXPECT_EQ(Try(offer, 1), LimitExceed);
}

TEST_F(ExchangeServiceTest, AnOrderedItemIsScheduledForItsDeliveryDate)
{
    const int offer = Offer([](auto& row) { row.ExchangePrimaryKey = Boat; });

    EXPECT_FALSE(_buyer.Call(IExchangeService::ExchangeAsync, offer, 3).Stocks.contains(Tape));

    const auto delivery = _buyer.Call(IPresentService::GetAllPresentsAsync).Deliveries.at(0);
    EXPECT_EQ(delivery.Reward, (Shared::Objects::Reward{RewardCategory::Stock, Tape, 6}));
    EXPECT_EQ(delivery.CreatedAt, StartTime.AddDays(2));
}

TEST_F(ExchangeServiceTest, TheVotesOfAllPlayersAreAddedUp)
{
    const auto candidate = [](auto& row) { row.ExchangePrimaryKey = Vote; };
    const int first = Offer(candidate), second = Offer(candidate), goods = Offer();
    TestDevice other = NewPlayer();
    _server.RunCommand("give 2 Stock 9902 100");

    for (const int offer : {first, first, goods})
        _buyer.Call(IExchangeService::ExchangeAsync, offer, 2);
    other.Call(IExchangeService::ExchangeAsync, first, 3);

    EXPECT_THAT(other.Call(IExchangeService::GetPollingNumberAsync), ElementsAre(Pair(first, 7), Pair(second, 0)));
    EXPECT_THAT(other.Call(IExchangeService::GetLimitExchangeCountAsync), ElementsAre(Pair(first, 3)));
}

TEST_F(ExchangeServiceTest, ResidentsVoteOnlyWhileThePollIsOpen)
{
    const auto candidate = [](auto& row) { row.ExchangePrimaryKey = Vote; };
    const int first = Offer(candidate), second = Offer(candidate);
    const auto votesAfter = [&](int days) {
        Pass(TimeSpan::FromDays(days));
        const auto votes = DeviceOf(1).Call(IExchangeService::GetPollingNumberAsync);
        return votes.at(first) + votes.at(second);
    };

    const int early = votesAfter(40);
    const int late = votesAfter(59);
    EXPECT_GT(early, 0);
    EXPECT_GT(late, early);
    EXPECT_LT(late, 3 * 14) << "the residents' votes must not exceed what players can have, which is three a week";
    EXPECT_EQ(votesAfter(300), late);
}

} // namespace
} // namespace Server
