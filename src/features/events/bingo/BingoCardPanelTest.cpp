#include "features/events/bingo/BingoCardPanel.h"

#include "engine/widgets/FindWidget.h"
#include "features/events/common/EventStarter.h"
#include "master/events/EventMaster.h"
#include "net/ApiClient.h"
#include "net/testing/ScreenTest.h"
#include "shared/api/IEventBingoService.h"

using namespace Shared::Services;
using namespace testing;

namespace {

class BingoCardPanelTest : public ScreenTest {
protected:
    static constexpr int Event = 2;
    static constexpr int CompletePrize = 101, LinePrize = 102, HitPrize = 104;

    BingoCardPanelTest()
    {
        Await(BeginEventAsync(EventType::Bingo));
        Open("Home");
    }

    // Opens the first `cells` cells of the card on the server. Then opens the page as if a draw had just opened these
    // cells and brought `rewards`.
    Task<Engine::Ref<BingoCardPanel>> Draw(int cells, OrderedMap<int, int> rewards)
    {
        EventBingoData data;
        data.BingoModel = Await(ApiClient::Create<IEventBingoService>().GetBingoCardAsync(Event));
        const Bytes& numbers = data.BingoModel.Numbers;
        data.Lottery = {Bytes(numbers.begin(), numbers.begin() + cells), std::move(rewards)};
        _server.Command(fmt::format("bingo 1 {} {}", Event, cells));
        return BingoCardPanel::OpenAsync(EventMaster::Get(Event), data);
    }
};

TEST_F(BingoCardPanelTest, ABingoCardWithoutALineCannotBeReplaced)
{
    Await(BingoCardPanel::OpenAsync(EventMaster::Get(Event)));
    const auto numbers = TextsOf("cells");
    EXPECT_EQ(std::set(numbers.begin(), numbers.end()).size(), 25u);
    EXPECT_FALSE(FindWidget("nextCard"));
    Press("rewards");
    StepUntil([] { return bool(Named("phases")); });
    Press("關閉");
    Press("leave");
    Settle();

    _server.Command("bingo 1 2 4");
    Await(BingoCardPanel::OpenAsync(EventMaster::Get(Event)));
    EXPECT_THAT(TextsOf("cells"), ElementsAreArray(numbers.begin() + 4, numbers.end()));
    EXPECT_FALSE(FindWidget("nextCard"));
}

TEST_F(BingoCardPanelTest, WonRewardsAreNoLongerInTheBingoBox)
{
    const auto opening = Draw(9, {{LinePrize, 1}, {HitPrize, 2}});
    Press("skip");
    AwaitText("1條線BINGO", 0.1f);
    EXPECT_EQ(TextOf("remaining"), "66 / 75");
    EXPECT_FALSE(FindWidget("leave"));
    AwaitText("1條線聽牌");
    Await(opening);
    Settle();
    EXPECT_THAT(TextsOf("acquired"), AllOf(Contains("BINGO"), Contains("NUMBER HIT"), Not(Contains("COMPLETE"))));
    Press("關閉");

    Press("nextCard");
    Settle();
    Press("報酬確認");
    Settle();
    EXPECT_THAT(TextsOf("phases"), ElementsAre("第1張", "第2張〜第4張", "第5張〜"));
    EXPECT_THAT(TextsOf("box"), IsSupersetOf({"3/4", "8/8"}));
    Press("NUMBER HIT");
    EXPECT_THAT(TextsOf("box"), IsSupersetOf({"10/12", "12/12"}));
    Press("第5張〜");
    EXPECT_THAT(TextsOf("box"), Contains("24/24"));
    Press("關閉");
    Settle();

    PressKey(Key::Enter);
    Settle();
    EXPECT_TRUE(Shows("會無法獲得這張卡片的報酬")) << "a second press of Enter must not give up the card";
    Press("下一張卡片");
    AwaitText("第2張");
    Settle();
    EXPECT_EQ(TextOf("bonus"), "BONUS Card最多：3張");
    EXPECT_EQ(TextsOf("cells").size(), 25u);
    EXPECT_FALSE(FindWidget("nextCard"));
}

TEST_F(BingoCardPanelTest, LeavingACompletedBingoCardOpensTheNextCard)
{
    const auto opening = Draw(24, {{CompletePrize, 1}});
    AwaitText("12條線BINGO");
    Press("關閉");
    Press("leave");
    Acknowledge("現在的BINGO卡片已完成。");
    const auto panel = Await(opening);
    EXPECT_EQ(TextOf("cardNumber"), "第2張");
    Press("leave");
    StepUntil([&] { return !panel; });
}

} // namespace
