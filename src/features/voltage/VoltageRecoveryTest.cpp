#include "app/header/StatusHeaderModule.h"
#include "engine/scene/Scenes.h"
#include "features/voltage/RecoveryItemCell.h"
#include "framework/popup/PopupRoot.h"
#include "master/items/StockMaster.h"
#include "master/live/VoltageRecoverMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"

namespace {

using enum VoltageRecoveryChoices;
using testing::Contains;
using testing::Not;

constexpr int DryCell = 501;
const std::string RecoveryCall = "IUserService/RecoveryVoltageAsync";

// The player is on the home screen, with 2 stamina and three dry cells, which are items that recover stamina.
class VoltageRecoveryTest : public ScreenTest {
protected:
    VoltageRecoveryTest()
    {
        ChangePlayer("stamina 1 2");
        Open("Home");
        FindFirst<StatusHeaderModule>()->OnRecoverVoltageByDiamond().Subscribe(Owner::Program(),
                                                                               [this] { ++_recoveries; });
    }

    static Task<VoltageRecoveryChoices> Begin(bool offersRehearsal = false)
    {
        return StatusHeaderModule::ShowVoltageRecoveryPopupAsync(offersRehearsal, false);
    }

    static int Stamina() { return Player::Data->Voltage.GetCurrentValue(); }

    int _recoveries = 0;
};

TEST_F(VoltageRecoveryTest, UsingItemsDoesNotSpendTheFreeRecovery)
{
    _server.Command("fail GetTodayVoltageDiamondCountAsync 124");
    Tap(Named("freeBadge"));
    Acknowledge("現在不是開放期間。");
    Tap(Named("battery"));
    PressAll({"useItem", "add", "add", "回復", "OK"});
    Acknowledge("電力2已回復！");
    EXPECT_EQ(TextOf("voltage"), "4");
    EXPECT_EQ(Player::GetStockNum(DryCell), 1);
    EXPECT_EQ(_recoveries, 1);
    EXPECT_TRUE(Named("freeBadge"));

    ExpectServerAgrees();
}

TEST_F(VoltageRecoveryTest, TheFirstRecoveryByDiamondsIsFreeAndTheNextIsNot)
{
    const int diamonds = Player::GetDiamondNum();
    for (const int paid : {0, 50}) {
        const auto flow = Begin();
        Press("useDiamonds");
        AwaitText("電力回復確認");
        const std::string promised = TextOf("after");
        const auto recover = [paid] {
            Press("回復");
            AwaitText(fmt::format("消耗{}鑽石", paid));
            Press("OK");
            Acknowledge("電力10已回復！");
        };
        if (paid == 0)
            recover();
        else
            ExpectToPay({{StockMaster::FreeDiamondId, Named("price")}}, recover);
        EXPECT_EQ(std::to_string(Stamina()), promised);
        EXPECT_EQ(Await(flow), UseDiamond);
        EXPECT_EQ(Player::GetDiamondNum(), diamonds - paid);
        EXPECT_FALSE(Named("freeBadge"));
    }
    EXPECT_EQ(Stamina(), 22);

    Player::Data->Inventory.Stocks[1] = 49;
    Begin().Forget();
    PressAll({"useDiamonds", "回復"});
    Acknowledge("鑽石不足。", "鑽石商店");
    AwaitScreen("DiamondShop");
}

TEST_F(VoltageRecoveryTest, AnIncompletePriceListCausesNoFalseStatementsAboutPrices)
{
    const std::pair<std::vector<VoltageRecoverMaster>, const char*> cases[] = {
        {{{.Id = 1, .DiamondAmount = 50}, {.Id = 2, .MinRecoveredCount = 1, .DiamondAmount = 10}}, "這個價格還有"},
        {{{.Id = 1, .DiamondAmount = 50}}, "今天的優惠已經用完"},
    };
    for (const auto& [prices, untrue] : cases) {
        FillTable<VoltageRecoverMaster>(prices);
        const auto flow = Begin();
        Press("useDiamonds");
        AwaitText("電力回復確認");
        EXPECT_FALSE(Shows(untrue));
        Press("取消");
        Await(flow);
    }

    FillTable<VoltageRecoverMaster>({});
    Begin().Forget();
    AwaitText("電力回復方法選擇");
    EXPECT_FALSE(Named("useDiamonds")->Get<Button>()->IsInteractable());
}

TEST_F(VoltageRecoveryTest, ExpiredItemsAreNotOffered)
{
    EditTable<StockMaster>([](auto& stocks) { std::ranges::find(stocks, DryCell, &StockMaster::Id)->EndDate = {}; });
    Begin().Forget();
    AwaitText("電力回復方法選擇");
    EXPECT_FALSE(Named("useItem")->Get<Button>()->IsInteractable());
}

TEST_F(VoltageRecoveryTest, CancellingARecoverySpendsNothing)
{
    const std::pair<std::vector<const char*>, VoltageRecoveryChoices> cases[] = {
        {{"關閉"}, Cancel},
        {{"rehearse"}, Rehearsal},
        {{"useItem", "add", "取消"}, UseItem},
        {{"useDiamonds", "取消"}, UseDiamond},
    };
    for (const auto& [presses, choice] : cases) {
        const auto flow = Begin(true);
        PressAll(presses);
        EXPECT_EQ(Await(flow), choice);
    }

    const auto flow = Begin();
    Press("useItem");
    StepUntil([] { return Shows("乾電池") && Shows("道具使用數量選擇"); });
    Settle();
    PopupRoot::DestroyAllPopups();
    Step();
    EXPECT_TRUE(flow.IsCancelled());
    EXPECT_THAT(_server.TakeCalls(), Not(Contains(RecoveryCall)));
}

TEST_F(VoltageRecoveryTest, ARecoveryCannotExceedTheStaminaLimit)
{
    ChangePlayer("stamina 1 92");
    ChangePlayer("give 1 Stock 502 4");
    Begin().Forget();
    Press("useItem");
    AwaitText("道具使用數量選擇");
    Settle();
    const auto cells = FindFirst<PopupRoot>()->GetNode()->FindAll<RecoveryItemCell>();
    for (const auto& cell : {cells.at(1), cells.at(0)})
        Tap(cell->GetNode()->Find<Orvel::UI::Spinner>()->GetNode()->AtPath("max"));
    EXPECT_EQ(cells[1]->UsingNum(), 1);
    EXPECT_EQ(cells[0]->UsingNum(), 2);
    EXPECT_EQ(TextOf("most"), "99");

    PressAll({"取消"});
    Settle();
    Begin().Forget();
    Press("useDiamonds");
    AwaitText("電力回復確認");
    Settle();
    EXPECT_FALSE(Labelled("回復")->FindAbove<Button>()->Interactable());
    EXPECT_EQ(TextOf("most"), "99");
}

TEST_F(VoltageRecoveryTest, ARecoveryThatTheServerRefusesShowsWhyAndCostsNothing)
{
    for (const auto& [status, message] :
         {std::pair{123, "電力最多只可回復到99為止。"}, {124, "因日期變更，導致處理中斷。"}}) {
        _server.Command(fmt::format("fail RecoveryVoltageAsync {}", status));
        const auto flow = Begin();
        PressAll({"useDiamonds", "回復", "OK"});
        Acknowledge(message);
        EXPECT_EQ(Await(flow), UseDiamond);
    }
    EXPECT_EQ(Stamina(), 2);
    EXPECT_EQ(_recoveries, 0);
    EXPECT_TRUE(Named("freeBadge"));
}

} // namespace
