#include "master/events/EventMaster.h"
#include "master/items/ChargeLimitMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/items/StockMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

using namespace SampleWorld;
using Shared::Objects::Reward;
using testing::ElementsAre;

namespace {

TEST(StockMasterTest, TheSpendableAmountIncludesItemsThatCanBeUsedInstead)
{
    StartPlayer();
    Player::Data->Inventory.Stocks = {{1, 1}, {2, 10}, {701, 100}, {702, 200}, {703, 1000}, {704, 2000}};
    for (const auto [id, amount] :
         {std::pair{1, 11}, {2, 10}, {701, 100}, {702, 300}, {703, 1000}, {704, 3000}, {5, 0}})
        EXPECT_EQ(StockMaster{.Id = id}.GetStockNumOnConsume(), amount) << id;
}

TEST(StockMasterTest, EveryKindOfEventHasMedalsOfItsOwn)
{
    std::vector<int> medals;
    for (const EventType type :
         {EventType::Medley, EventType::Poker, EventType::Bingo, EventType::Slot, EventType::Raid})
        std::ranges::copy(StockMaster::GetEventMedalIds(type), std::back_inserter(medals));
    EXPECT_THAT(medals, ElementsAre(9801, 9802, 9803, 9805, 9806, 9807, 9808, 9809, 9810, 9811));
    EXPECT_THROW(StockMaster::GetEventMedalIds(EventType::None), std::invalid_argument);
}

TEST(ExchangeMasterTest, AShopsPeriodAndCurrenciesComeFromItsItems)
{
    StopClock();
    FillTable<ExchangeItemMaster>({
        Running(ExchangeItemMaster{.Id = 1, .ExchangePrimaryKey = 404, .RequiredStockId1 = 99, .RequiredAmount1 = 1}),
        Running(ExchangeItemMaster{.Id = 2,
                                   .ExchangePrimaryKey = 1,
                                   .RequiredStockId1 = 30,
                                   .RequiredAmount1 = 100,
                                   .RequiredStockId2 = 98,
                                   .RequiredStockId3 = 97,
                                   .RequiredAmount3 = -1,
                                   .RequiredStockId4 = 20,
                                   .RequiredAmount4 = 5}),
        {.Id = 3,
         .ExchangePrimaryKey = 1,
         .StartDate = Now.AddDays(-20),
         .EndDate = Now.AddDays(-1),
         .RequiredStockId1 = 96,
         .RequiredAmount1 = 1},
        {.Id = 4,
         .ExchangePrimaryKey = 1,
         .StartDate = Now,
         .EndDate = Now.AddDays(30),
         .RequiredStockId1 = 20,
         .RequiredAmount1 = 7,
         .RequiredStockId2 = 10,
         .RequiredAmount2 = 1},
    });
    const ExchangeMaster shop{.Id = 1};

    EXPECT_THAT(ExchangeItemMaster::Get(2)->GetRequiredStocks(),
                ElementsAre(RequiredStock{30, 100}, RequiredStock{20, 5}));
    EXPECT_THAT(shop.GetRequiredStocks(), ElementsAre(30, 20, 10));
    EXPECT_EQ(shop.StartDate(), Now.AddDays(-20));
    EXPECT_EQ(shop.EndDate(), Now.AddDays(30));
    EXPECT_TRUE(shop.IsValidTerm());
    EXPECT_THROW(ExchangeMaster{.Id = 2}.IsValidTerm(), MasterNotFoundError);
}

TEST(ExchangeMasterTest, ACardAlreadyOwnedIsGivenAsADuplicate)
{
    FillCardTables();
    StartPlayer();
    const ExchangeItemMaster coins{.RewardCategory = RewardCategory::Stock, .RewardId = 4, .RewardAmount = 5};
    const ExchangeItemMaster card{.RewardCategory = RewardCategory::Card, .RewardId = 4, .RewardAmount = 5};

    EXPECT_EQ(coins.ToReward(), (Reward{RewardCategory::Stock, 4, 5}));
    EXPECT_EQ(card.ToReward(), (Reward{RewardCategory::Card, 4, 1}));
    GiveCard(4);
    EXPECT_EQ(card.ToReward(), (Reward{RewardCategory::DuplicateCard, 4, 1}));
}

TEST(ChargeLimitMasterTest, TheSpendingLimitDependsOnThePlayersAge)
{
    FillTable<ChargeLimitMaster>(
        {{.Age = 16, .ChageLimitYen = 5000}, {.Age = 18, .ChageLimitYen = 10000}, {.Age = 20, .ChageLimitYen = 20000}});

    for (const auto [age, limit] : {std::pair{15, 5000}, {16, 10000}, {19, 20000}, {20, 2147483647}})
        EXPECT_EQ(ChargeLimitMaster::GetChargeLimitYen(age), limit) << age;
    EXPECT_EQ(ChargeLimitMaster::GetChargeLimitInfo(15), "16歳未滿：<color=#d932d9>每月5,000日幣(含稅)</color>為止");
    EXPECT_EQ(ChargeLimitMaster::GetChargeLimitInfo(18),
              "18歲以上20歳未滿：<color=#d932d9>每月20,000日幣(含稅)</color>為止");
    EXPECT_EQ(ChargeLimitMaster::GetChargeLimitInfo(20), "無限制");
    EXPECT_EQ(ChargeLimitMaster::GetChargeLimitInfo(), "16歳未滿：每月5,000日幣(含稅)為止\n"
                                                       "16歲以上18歳未滿：每月10,000日幣(含稅)為止\n"
                                                       "18歲以上20歳未滿：每月20,000日幣(含稅)為止\n"
                                                       "20歲以上：無限制");

    FillTable<ChargeLimitMaster>({});
    EXPECT_EQ(ChargeLimitMaster::GetChargeLimitInfo(), "無限制");
}

} // namespace
