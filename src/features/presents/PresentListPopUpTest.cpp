#include "features/presents/PresentListPopUp.h"

#include "framework/popup/PopupRoot.h"
#include "master/items/StockMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"

using testing::AllOf;
using testing::ContainsRegex;
using testing::HasSubstr;
using testing::Not;

namespace {

class PresentListPopUpTest : public ScreenTest {
protected:
    void OpenBoxWith(const std::vector<std::string>& presents)
    {
        for (const std::string& present : presents)
            ChangePlayer("present 1 " + present);
        Open("Home");
        Press("禮物");
        AwaitText("全部收取");
        Settle();
    }

    static bool CanClaimAll() { return Labelled("全部收取")->FindAbove<Button>()->IsInteractable(); }
};

TEST_F(PresentListPopUpTest, ClaimedPresentsMoveToTheSecondTab)
{
    OpenBoxWith({"Stock 101 2 -2", "Stock 501 3 -1", "Stock 9902 4 -3", "Stock 9901 5 1"});
    EXPECT_THAT(TextOf("presents"), AllOf(ContainsRegex("乾電池x3.*排練卡帶x2.*音色貝殼x4"), Not(HasSubstr("銅板"))));

    Press("收取");
    Acknowledge("收到禮物！", "關閉");
    Settle();
    EXPECT_EQ(std::ranges::count(TextsOf("presents"), "收取"), 2);
    Press("全部收取");
    Acknowledge("全部收取完成", "關閉");
    AwaitText("沒有禮物可收取。");
    EXPECT_FALSE(CanClaimAll());
    ExpectServerAgrees();

    Press("預定送達");
    EXPECT_THAT(TextOf("presents"), AllOf(HasSubstr("銅板x5"), HasSubstr("預計送達日"), Not(HasSubstr("收取"))));
    Press("已收取");
    EXPECT_EQ(std::ranges::count(TextsOf("presents"), "收取日"), 3);
    EXPECT_FALSE(Shows("全部收取"));

    const Ref<Node> tile = Named("shortcuts");
    EXPECT_THAT(TextsOf(tile), testing::Contains("3"));
    Press("關閉");
    StepUntil([&] { return std::ranges::count(TextsOf(tile), "3") == 0; });
}

TEST_F(PresentListPopUpTest, APresentWithAnUnknownItemCanBeClaimed)
{
    for (const char* present : {"Stock 101 2 -2", "Stock 501 3 -1"})
        ChangePlayer(fmt::format("present 1 {}", present));
    Open("Home");
    EditTable<StockMaster>(
        [](auto& stocks) { std::erase_if(stocks, [](const StockMaster& stock) { return stock.Id == 501; }); });
    Press("禮物");
    Settle();
    EXPECT_THAT(TextOf("presents"), ContainsRegex("神秘報酬.*排練卡帶x2"));
    Press("全部收取");
    Acknowledge("全部收取完成", "關閉");
    AwaitText("沒有禮物可收取。");
    TakeErrors(); // the icon of the unknown item cannot be loaded
}

TEST_F(PresentListPopUpTest, PresentsOverTheItemLimitStayInTheBox)
{
    constexpr int Tape = 101;
    constexpr int Room = 3;
    ChangePlayer(
        fmt::format("give 1 Stock {} {}", Tape, StockMaster::Get(Tape)->MaxAmount - Room - Player::GetStockNum(Tape)));
    const int held = Player::GetStockNum(Tape);
    OpenBoxWith({"Stock 101 9 -1", "Stock 501 1 -2"});
    for (const char* presents : {"全部收取", "收取"}) {
        Press(presents);
        const bool isLeftAlone = presents != std::string("全部收取");
        AwaitText("拿不下的道具還留在禮物箱裡。");
        EXPECT_FALSE(Shows("全部收取完成"));
        EXPECT_EQ(Shows("乾電池"), !isLeftAlone);
        if (!isLeftAlone)
            EXPECT_TRUE(Shows(fmt::format("x{}", Room))) << "only the amount that has been received must be shown";
        Press(isLeftAlone ? "OK" : "關閉");
        Settle();
        EXPECT_EQ(Player::GetStockNum(Tape), StockMaster::Get(Tape)->MaxAmount) << held;
        EXPECT_THAT(TextOf("presents"), HasSubstr(fmt::format("x{}", 9 - (Player::GetStockNum(Tape) - held))));
    }
    ExpectServerAgrees();
}

TEST_F(PresentListPopUpTest, AThousandPresentsCanBeClaimedAtOnce)
{
    constexpr int Count = 1001;
    for (int present = 0; present < Count; ++present)
        _server.Command("present 1 Stock 9902 1");
    const int held = Player::GetStockNum(9902);
    OpenBoxWith({});
    Press("全部收取");
    Acknowledge("全部收取完成", "關閉");
    AwaitText("沒有禮物可收取。");
    EXPECT_EQ(Player::GetStockNum(9902), held + Count);
    ExpectServerAgrees();
}

TEST_F(PresentListPopUpTest, ClosingTheRewardsShowsWhatAPresentWasConvertedInto)
{
    OpenBoxWith({"Stock 601 1"});

    Press("收取");
    AwaitText("收到禮物！");
    EXPECT_FALSE(Shows("道具變換"));
    Press("關閉");
    AwaitText("道具變換");
}

TEST_F(PresentListPopUpTest, AClaimedPresentIsReceivedEvenIfAllPopupsAreDestroyed)
{
    OpenBoxWith({"Stock 9903 7"});
    Press("收取");
    AwaitText("收到禮物！");

    PopupRoot::DestroyAllPopups();

    StepUntil([] { return Player::GetStockNum(9903) == 7; });
}

} // namespace
