#include "server/players/Ledger.h"

#include "master/cards/CardMaster.h"
#include "master/items/StockMaster.h"
#include "master/testing/FillTable.h"
#include "server/players/PresentBox.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"

namespace Server {
namespace {

using namespace Shared::Objects;
using Shared::Services::ApiStatusCode;
using testing::ElementsAre;
using testing::Field;
using testing::Pair;
using testing::Throws;

class LedgerTest : public OnePlayerTest {
protected:
    void Edit(const std::function<void(Ledger&)>& work)
    {
        AsUser(1, [&](Call& call) {
            Ledger ledger(call);
            work(ledger);
            _changes = *ledger.Changes();
        });
    }

    Inventory _changes;
};

TEST_F(LedgerTest, PaidDiamondsMakeUpForMissingFreeOnesButNotViceVersa)
{
    AsUser(1, [](Call&) { Player::Data->Inventory.Stocks = {{1, 30}, {2, 50}}; });
    for (const auto& [id, price] : {std::pair(1, 81), {2, 51}})
        EXPECT_THAT([&] { Edit([&](Ledger& ledger) { ledger.Spend(id, price); }); },
                    Throws<Refusal>(Field(&Refusal::Code, ApiStatusCode::StockNotEnough)));

    Edit([](Ledger& ledger) { ledger.Spend(1, 45); });
    EXPECT_THAT(_changes.Stocks, ElementsAre(Pair(1, 0), Pair(2, 35)));
    EXPECT_EQ(RecordOf(1)->Inventory.Stocks, _changes.Stocks);
}

TEST_F(LedgerTest, ADuplicateCardGivesASpareCopyAndShells)
{
    const CardMaster* card = CardMaster::Get(213001);
    const int again = card->MaxStackCount() + 1;
    Edit([&](Ledger& ledger) { ledger.Grant({RewardCategory::Card, card->Id, 1 + again}); });

    EXPECT_EQ(_changes.Cards.at(card->Id)->Level.Value, 1);
    EXPECT_EQ(_changes.DuplicateCards.at(card->Id), card->MaxStackCount());
    EXPECT_EQ(_changes.Stocks.at(StockMaster::SoundShellId), again * card->Rarity()->SealAmount);
    EXPECT_EQ(std::ssize(_changes.ConvertedRewards), again);
    EXPECT_EQ(_changes.Stocks.at(card->GetCommonCardStackStock()->Id), 1);
}

TEST_F(LedgerTest, ASpareCopyBecomesTheCardIfThePlayerLacksIt)
{
    const CardMaster* card = CardMaster::Get(213001);
    Edit([&](Ledger& ledger) { ledger.Grant({RewardCategory::DuplicateCard, card->Id, 2}); });
    EXPECT_TRUE(_changes.Cards.contains(card->Id));
    EXPECT_EQ(_changes.DuplicateCards.at(card->Id), 1);

    Edit([&](Ledger& ledger) { ledger.Grant({RewardCategory::DuplicateCard, card->Id, card->MaxStackCount() + 1}); });
    EXPECT_EQ(_changes.DuplicateCards.at(card->Id), card->MaxStackCount());
    EXPECT_EQ(_changes.Stocks.at(card->GetCommonCardStackStock()->Id), 2);
}

TEST_F(LedgerTest, ARewardAlreadyOwnedIsConvertedIntoItems)
{
    FillTable<RandomStockMaster>({{.Id = 1, .OriginalStockId = 601, .StockId = 201, .Amount = 3, .Rate = 1},
                                  {.Id = 2, .OriginalStockId = 601, .StockId = 301, .Amount = 1, .Rate = 0}});
    const std::pair<Reward, Reward> cases[] = {
        {{RewardCategory::Honor, 1, 1}, {RewardCategory::Stock, StockMaster::SoundShellId, 10}},
        {{RewardCategory::ClubItem, 1011, 1}, {RewardCategory::Stock, StockMaster::CoinId, 2000}},
        {{RewardCategory::Stock, 601, 2}, {RewardCategory::Stock, 201, 6}},
    };
    for (const auto& [granted, given] : cases) {
        const int before = RecordOf(1)->Inventory.Stocks[given.Id];
        Edit([&](Ledger& ledger) { ledger.Grant(granted); });
        EXPECT_THAT(_changes.ConvertedRewards, ElementsAre(std::tuple(granted, std::vector{given})));
        EXPECT_THAT(_changes.Stocks, ElementsAre(Pair(given.Id, before + given.Num)));
    }
}

TEST_F(LedgerTest, AnItemWithRandomContentGivesTheFirstIfNoRatesAreSet)
{
    FillTable<RandomStockMaster>({{.Id = 1, .OriginalStockId = 601, .StockId = 201, .Amount = 3}});
    const int before = RecordOf(1)->Inventory.Stocks[201];
    Edit([](Ledger& ledger) { ledger.GrantStock(601, 1); });
    EXPECT_THAT(_changes.Stocks, ElementsAre(Pair(201, before + 3)));
}

TEST_F(LedgerTest, ItemsBeyondTheLimitGoToThePresentBox)
{
    const int most = StockMaster::Get(201)->MaxAmount;
    Edit([&](Ledger& ledger) {
        ledger.GrantStock(201, most - 1);
        ledger.GrantStock(201, 3);
        ledger.GrantStock(201, 2);
    });
    EXPECT_EQ(_changes.Stocks.at(201), most);
    EXPECT_EQ(_server.Store().Find<int>("SELECT amount FROM presents WHERE user = 1 AND reward = 201"), 4);
    AsUser(1, [](Call& call) { EXPECT_EQ(PresentBox(call).UnclaimedCount(), 1); });
}

} // namespace
} // namespace Server
