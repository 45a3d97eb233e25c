#include "app/links/LinkTargets.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Shape.h"
#include "engine/scene/Scenes.h"
#include "features/exchange/ExchangeCountConfirmPopup.h"
#include "features/exchange/ExchangeCountSelectPopup.h"
#include "features/exchange/ExchangeItemListView.h"
#include "features/exchange/ExchangeItemRequiredView.h"
#include "features/exchange/ExchangeResult.h"
#include "features/exchange/ExchangeShopButtonView.h"
#include "features/exchange/ExchangeShopListSaveData.h"
#include "features/exchange/ExchangeShopTopPresenter.h"
#include "features/exchange/PollingPlaceCandidateListView.h"
#include "framework/popup/OpenPopup.h"
#include "master/items/StockMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/items/StockItemOneLineView.h"

using Shared::Objects::Reward;
using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

namespace {

class ExchangeShopTest : public ScreenTest {
protected:
    static constexpr int ShellStall = 1, Grocer = 2, LostAndFound = 3, Boat = 4;
    static constexpr int Coin = 9901, Shell = 9902;

    void Give(int stockId, int amount) { ChangePlayer(fmt::format("give 1 Stock {} {}", stockId, amount)); }

    static void OpenShop(int shopId)
    {
        Open<ExchangeShopTopPresenter>([shopId](Ref<ExchangeShopTopPresenter> screen) {
            return screen->InitializeAsync(ExchangeMaster::Get(shopId), nullptr);
        });
    }

    static std::vector<int> ListedIds()
    {
        std::vector<int> ids;
        for (const ExchangeItemModel& model : FindFirst<ExchangeItemListView>()->DataList())
            ids.push_back(model.Master->Id);
        return ids;
    }

    // Returns the row of an offer. The offer must be scrolled into view, because the list recycles its rows.
    static Ref<Node> RowOf(int offerId)
    {
        const std::vector<int> ids = ListedIds();
        const auto place = std::ranges::find(ids, offerId) - ids.begin();
        for (const Ref<ExchangeItemView>& row : Named("offers")->FindAll<ExchangeItemView>()) {
            if (row->GetNode()->IsActiveInTree() && row->ID == place)
                return row->GetNode();
        }
        throw std::runtime_error(fmt::format("Offer {} is not in sight", offerId));
    }

    static void Choose(int offerId)
    {
        Settle();
        Tap(RowOf(offerId)->FindAll<Button>().back());
        Settle();
    }

    static void ConfirmAndClose(const char* button = "交換")
    {
        PressAll({button, "OK"});
        Acknowledge("交換完成", "關閉");
        Settle();
        Step();
    }

    static std::string Count() { return FindFirst<ExchangeCountSelectPopup>()->GetNode()->Find<TextField>()->Text(); }
};

TEST_F(ExchangeShopTest, AnExchangeUpdatesTheBalanceAndTheRemainingCount)
{
    Give(Shell, 200 - Player::GetStockNum(Shell));
    OpenShop(ShellStall);
    Press("票券");
    EXPECT_THAT(TextsOf(RowOf(101)), testing::IsSupersetOf({"推薦", "5", "每月1日重置", "30", "交換"}));
    const std::vector<int> tickets = ListedIds();

    Choose(101);
    Fill(Named("count"), "4");
    Press("交換");
    AwaitText("交換數 <size=54>4</size>");
    EXPECT_EQ(TextOf("price"), "持有數 200 80");
    Press("OK");
    Acknowledge("已交換！", "關閉");
    StepUntil([] { return TextsOf("held").front() == "80"; });
    EXPECT_EQ(ListedIds(), tickets);
    EXPECT_THAT(TextsOf(RowOf(101)), testing::Contains("1"));

    ExpectToPay({{Shell, RowOf(101)->Find<ExchangeItemRequiredView>()}}, [] {
        Choose(101);
        ConfirmAndClose();
    });
    EXPECT_EQ(ListedIds().back(), 101);
    EXPECT_THAT(TextsOf(RowOf(101)), testing::IsSupersetOf({"售完", "0"}));
    EXPECT_FALSE(RowOf(101)->FindAll<Button>().back()->IsInteractable());
    ExpectServerAgrees();

    LeaveAndComeBack();
    EXPECT_THAT(ListedIds(), testing::Contains(101));
    EXPECT_NE(ListedIds().front(), 101);
}

TEST_F(ExchangeShopTest, AShopReloadsItsExchangeLimitsTheNextDay)
{
    Open("ExchangeShopList");
    DateTimeHelper::SetServerTime(DateTimeHelper::Now().AddDays(1));
    _server.TakeCalls();
    Press("貝殼攤");
    AwaitScreen("ExchangeShopTop");
    EXPECT_THAT(_server.TakeCalls(), testing::Contains("IExchangeService/GetLimitExchangeCountAsync"));
}

TEST_F(ExchangeShopTest, TheCountIsLimitedToTheAffordableAmount)
{
    Give(Shell, 125 - Player::GetStockNum(Shell));
    OpenShop(ShellStall);
    Choose(103);

    const std::pair<const char*, const char*> typed[] = {{"3", "3"}, {"9999999999", "3"}, {"0", "1"}, {"20", "8"}};
    for (const auto& [text, count] : typed) {
        Fill(Named("count"), text);
        EXPECT_EQ(Count(), count) << text;
    }
    Press("subtract");
    EXPECT_EQ(Count(), "7");
    Fill(Named("count"), "1");
    FingerDown(CenterOf(Named("add")));
    StepUntil([] { return Count() == "8"; });
    FingerUp(CenterOf(Named("add")));
    EXPECT_EQ(TextOf("price"), "持有數 125 5");

    PressAll({"交換", "取消"});
    Settle();
    EXPECT_EQ(TextsOf("held").front(), "125");
    ExpectServerAgrees();
}

TEST_F(ExchangeShopTest, ALockedOfferNamesTheCardThatUnlocksIt)
{
    Give(Shell, 100);
    OpenShop(ShellStall);
    EXPECT_EQ(ListedIds().back(), 131);
    Press("其他");
    Press("解放條件");
    Acknowledge("[星期四的錄音帶]倪亮\n持有這位成員就會解放。", "入手方法確認");
    Acknowledge("貝殼攤", "取消");

    ChangePlayer("give 1 Card 731001");
    LeaveAndComeBack();
    Press("其他");
    Choose(131);
    ConfirmAndClose();
    EXPECT_THAT(ListedIds(), Not(testing::Contains(131)));
}

TEST_F(ExchangeShopTest, ASecretOfferAppearsAfterAllOthersAreSold)
{
    Give(Coin, 20000);
    OpenShop(LostAndFound);
    EXPECT_THAT(ListedIds(), testing::UnorderedElementsAre(301, 302, 303, 304));
    EXPECT_THAT(TextOf("offers"), AllOf(HasSubstr("好像是你的"), Not(HasSubstr("剩餘")), Not(HasSubstr("鑽石"))));

    for (const int offerId : ListedIds()) {
        Choose(offerId);
        ConfirmAndClose();
    }
    EXPECT_THAT(ListedIds(), ElementsAre(305));
}

TEST_F(ExchangeShopTest, AnOrderedItemAppearsAmongTheDeliveries)
{
    Give(Coin, 10000);
    _server.Command("clock " + ExchangeMaster::Get(Boat)->EndDate().AddHours(-2).ToString("yyyy-MM-dd HH:mm"));
    Give(Coin, 1);
    OpenShop(Boat);

    Choose(401);
    PressAll({"交換", "OK"});
    Acknowledge(ExchangeMaster::Get(Boat)->DeliveryDate.ToString("yyyy/MM/dd HH:mm"), "關閉");
    Press("deliveries");
    AwaitText("在「船運行」訂的東西。");
    EXPECT_TRUE(Shows("預計送達日"));

    // The popup with the deliveries also lists the player's presents. When the player claims coins there, the shop must
    // show the new amount at once.
    const int held = Player::GetStockNum(Coin);
    ASSERT_EQ(TextOf("held"), std::to_string(held));
    Press("關閉");
    _server.Command(fmt::format("present 1 Stock {} 5", Coin));
    Press("deliveries");
    Press("未收取");
    Press("全部收取");
    Acknowledge("收到禮物！", "關閉");
    Press("關閉");
    StepUntil([&] { return TextOf("held") == std::to_string(held + 5); });
}

TEST_F(ExchangeShopTest, AShopCategoryIsNewUntilOpened)
{
    Give(906, 4);
    Open("Home");
    EXPECT_TRUE(Named("newShops"));
    Press("交換所");
    AwaitScreen("ExchangeShopList");
    EXPECT_EQ(std::ranges::count(TextsOf("categories"), "NEW"), 2);
    Press("里辦公處");
    Step();
    EXPECT_EQ(std::ranges::count(TextsOf("categories"), "NEW"), 1);
    const auto shares = [] {
        std::vector<float> widths;
        for (const Ref<Shape>& share : Named("shares")->FindAll<Shape>())
            widths.push_back(share->GetRect()->AnchorMax().x - share->GetRect()->AnchorMin().x);
        return widths;
    };
    const std::vector<float> before = shares();

    Press("路牌少了哪個字");
    AwaitScreen("ExchangeShopTop");
    StepUntil([] { return Shows("我投的票"); });
    for (const auto& [candidate, votes] : {std::pair(0, "1"), std::pair(1, "3")}) {
        Tap(Named("candidates")->FindAll<Button>().at(candidate));
        Settle();
        EXPECT_TRUE(Named("candidate")) << "the popup must show the candidate";
        Fill(Named("count"), votes);
        ConfirmAndClose("投票");
    }
    EXPECT_THAT(TextOf("candidates"), testing::StartsWith("我投的票 1 投票 我投的票 3 投票 我投的票 0"));
    EXPECT_FALSE(Named("candidates")->Find<Button>()->IsInteractable());

    GoBackTo("ExchangeShopList");
    EXPECT_EQ(TextOf("selected"), "里辦公處");
    EXPECT_GT(shares().at(1), before.at(1));

    Press("活動");
    GoBackTo("Home");
    EXPECT_FALSE(Named("newShops"));
}

TEST_F(ExchangeShopTest, AShopTileShowsUpToTwoBalances)
{
    Give(Shell, 67 - Player::GetStockNum(Shell));
    Open("ExchangeShopList");
    const auto amountsOf = [](const char* shop) {
        return TextsOf(Labelled(shop)->FindAbove<ExchangeShopButtonCell>()->GetNode()->Find<StockItemOneLineView>());
    };
    EXPECT_THAT(amountsOf("銅板雜貨"), testing::IsEmpty());
    EXPECT_THAT(amountsOf("貝殼攤"), ElementsAre("67", "0"));
}

TEST_F(ExchangeShopTest, AllCurrenciesOfTheEventStallFitIntoItsPanel)
{
    constexpr int EventStall = 6;
    const std::vector<int> currencies = ExchangeMaster::Get(EventStall)->GetRequiredStocks();
    for (const int stockId : currencies)
        Player::Data->Inventory.Stocks.insert_or_assign(stockId, StockMaster::Get(stockId)->MaxAmount);
    OpenShop(EventStall);
    Settle();

    const Box panel = Named("offers")->Parent()->GetRect()->WorldBounds();
    const auto held = Named("held")->FindAll<StockItemOneLineViewCell>();
    EXPECT_EQ(held.size(), currencies.size());
    for (const Ref<StockItemOneLineViewCell>& cell : held)
        EXPECT_TRUE(panel.Contains(cell->GetNode()->GetRect()->WorldBounds()));
}

TEST_F(ExchangeShopTest, ALinkToTheShopListSelectsTheCategoryItNames)
{
    for (const auto& [link, category] :
         {std::pair("ExchangeShopList,活動", "活動"), std::pair("ExchangeShopList,無", "常設")}) {
        Open("Home");
        SceneLink::Open(LinkItems(link));
        AwaitScreen("ExchangeShopList");
        EXPECT_EQ(TextOf("selected"), category);
    }
}

TEST_F(ExchangeShopTest, ANewListOfCandidatesReplacesOneThatIsStillLoading)
{
    OpenShop(Grocer);
    const auto list = Current<ExchangeShopTopPresenter>()->GetNode()->Find<PollingPlaceCandidateListView>(WithInactive);
    list->SetActive(true);

    const Task<> first = list->SetListAsync({{ExchangeItemMaster::Get(701), 1}, {ExchangeItemMaster::Get(702), 2}});
    const Task<> second = list->SetListAsync({{ExchangeItemMaster::Get(703), 3}});
    Await(first);
    Await(second);

    EXPECT_EQ(TextOf("candidates"), "我投的票 3 投票");
}

TEST_F(ExchangeShopTest, PaidDiamondsAreUsedWhenFreeDiamondsRunOut)
{
    constexpr int Free = 1, Paid = 2, Crate = 601, Tape = 101;
    ExchangeItemMaster offer = *ExchangeItemMaster::Get(215);
    ASSERT_EQ(offer.RewardId, Crate);
    offer.ExchangeCount = 0, offer.RequiredStockId1 = Free, offer.RequiredAmount1 = 100;
    auto& held = Player::Data->Inventory.Stocks;

    for (const auto& [free, paid, most] : {std::tuple(250, 1000, 2), {30, 1000, 10}, {30, 69, 0}}) {
        held = {{Free, free}, {Paid, paid}};
        EXPECT_EQ(ExchangeItemModel(&offer, 0).MaxExchangeableCount(), most) << free << " " << paid;
    }

    // The offer is a crate with random contents, for which the player pays with free and paid diamonds. The server's
    // reply contains only the new totals. So diamonds are listed as a reward only if the player has more of them than
    // the payment would have left.
    held = {{Free, 30}, {Paid, 1000}, {Tape, 1}};
    EXPECT_THAT(RewardsOfExchange(&offer, 1, {.Stocks = {{Free, 0}, {Paid, 930}, {Tape, 4}}}),
                ElementsAre(Reward{RewardCategory::Stock, Tape, 3}));
    EXPECT_THAT(RewardsOfExchange(&offer, 2, {.Stocks = {{Free, 5}, {Paid, 830}}}),
                ElementsAre(Reward{RewardCategory::Stock, Free, 5}));
}

TEST_F(ExchangeShopTest, AWarningAppearsBeforeRecordsThatCanBuyGiftsAreSpent)
{
    constexpr int ForAnybody = 701, ForOneself = 702, Needles = 221;
    OpenShop(Grocer);
    Player::Data->Inventory.Stocks = {{ForAnybody, 5}, {ForOneself, 2}};
    for (const auto& [count, isWarned] : {std::pair(2, false), std::pair(3, true)}) {
        OpenPopupAsync<ExchangeCountConfirmPopup>(ExchangeItemMaster::Get(Needles), count).Forget();
        AwaitText(fmt::format("交換數 <size=54>{}</size>", count));
        EXPECT_EQ(Shows("※會使用翻唱唱片。"), isWarned);
        Press("取消");
        Settle();
    }
}

TEST_F(ExchangeShopTest, ExpiredShopsAndShopsOpenedOnlyByALinkAreNotListed)
{
    const Date now = DateTimeHelper::Now();
    const auto offer = [&](int id, int shop, int fromDay, int toDay) {
        return ExchangeItemMaster{
            .Id = id, .ExchangePrimaryKey = shop, .StartDate = now.AddDays(fromDay), .EndDate = now.AddDays(toDay)};
    };
    FillTable<ExchangeMaster>({{.Id = 1, .Order = 2}, {.Id = 2}, {.Id = 3, .Order = 1}, {.Id = 5}});
    FillTable<ExchangeItemMaster>(
        {offer(1, 1, -1, 1), offer(2, 2, -2, -1), offer(3, 3, -2, -1), offer(4, 3, 1, 2), offer(5, 5, -1, 1)});

    EXPECT_THAT(ExchangeShopListSaveData::ListedShops(), ElementsAre(ExchangeMaster::Get(3), ExchangeMaster::Get(1)));
}

} // namespace
