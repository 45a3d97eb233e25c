#include "engine/widgets/Button.h"
#include "engine/widgets/FindWidget.h"
#include "live/result/event/LiveResultEventPokerModule.h"
#include "live/result/event/LiveResultEventPresenter.h"
#include "live/result/exp/LiveResultExpPresenter.h"
#include "live/result/testing/LiveResultTest.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/EventMaster.h"
#include "master/events/PokerMasters.h"
#include "master/events/RaidBossMaster.h"
#include "master/testing/FillTable.h"

using namespace Shared::Objects;
using namespace Shared::Services;
using enum TrumpSuit;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// Finishes a live on the real server, and then replaces the event data in its reply with the test's own.
class LiveResultEventTest : public LiveResultTest {
protected:
    static constexpr int Medley = 1, Bingo = 2, Raid = 40, Slot = 4, Poker = 5;

    // Adds a bonus on the event's points for one character. This character is the first member of the deck.
    void GiveCardBonus(int eventId, int percent) const
    {
        EventSpecificBonusMaster bonus;
        bonus.EventPrimaryKey = eventId;
        bonus.CharacterIds = {11};
        bonus.CharacterMatchPointBonusValue = percent;
        FillTable<EventSpecificBonusMaster>({bonus});
    }

    void OpenFirstPage(std::vector<EventResponse> events, int boost = 1,
                       decltype(Inventory::ConvertedRewards) converted = {})
    {
        const auto data = Finish({});
        data->LiveResult.Inventory->ConvertedRewards = std::move(converted);
        data->LiveResult.EventData = std::move(events);
        data->LiveResult.BoostMultiplier = boost;
        Await(LiveResultPresenterBase::OpenPageAsync<LiveResultExpPresenter>(data));
        WatchUntil("next");
        Press("next");
        AwaitScreen("LiveResultEvent");
    }

    // Comes back to the page, and expects that no popup is shown again and that the score rank is still there.
    static void ExpectToldOnce()
    {
        LeaveAndComeBack();
        EXPECT_THAT(WatchUntil("home"), testing::IsEmpty());
        EXPECT_TRUE(Named("soloRank"));
    }
};

TEST_F(LiveResultEventTest, EachEventPageShowsItsPointsAndNextReward)
{
    GiveCardBonus(Medley, 25);
    const auto reward = [](int id, int points) {
        return EventPointRewardMaster{.Id = id,
                                      .AggregationPrimaryKey = 10,
                                      .RequiredPoint = points,
                                      .Category = RewardCategory::Stock,
                                      .RewardId = 501,
                                      .Amount = id};
    };
    FillTable<EventPointRewardMaster>({reward(1, 1000), reward(2, 5000), reward(4, 9000), reward(3, 7000)});
    const auto state = std::make_shared<EventMedleyData>();
    state->Ranks[{10, 0}] = {.Point = 6000};
    OpenFirstPage({{.EventId = Medley,
                    .EventData = state,
                    .LastRewardRequiredPoints = {{10, 1000}},
                    .PointDetails = {{"基本", 1000}, {"名次", 234, 1}}},
                   {.EventId = Raid, .PointDetails = {{"基本", 7}}}},
                  3, {{{RewardCategory::Honor, 302, 1}, {{RewardCategory::Stock, 9902, 30}}}});

    EXPECT_THAT(WatchUntil("next"), ElementsAre(HasSubstr("乾電池x2")));
    EXPECT_EQ(TextOf("points"), "獲得活動Pt 4626 Pt 基本 1000 Pt 名次 234 Pt 特效加成 +25 %");
    EXPECT_EQ(TextOf("nextReward"), "x3 乾電池x3 距離下一個報酬 1000 Pt");

    Press("next");
    AwaitText("Raid活動");
    EXPECT_THAT(WatchUntil("home"), ElementsAre(HasSubstr("音色貝殼x30")))
        << "the honour was already owned, so this must be shown instead";
    EXPECT_EQ(TextOf("total"), "獲得活動Pt 21 Pt");
    EXPECT_FALSE(Named("next"));
    Press("event");
    AwaitScreen("EventTop");
}

TEST_F(LiveResultEventTest, TheEventButtonLeadsHomeAfterTheEvent)
{
    OpenFirstPage({{.EventId = Raid, .PointDetails = {{"基本", 7}}}});
    WatchUntil("home");
    EditTable<EventMaster>([](auto& events) { events.clear(); });
    Press("event");
    Acknowledge("沒有正在舉辦的活動。");
    AwaitScreen("Home");
}

TEST_F(LiveResultEventTest, TheMedalCounterStopsAtThePlayersTotal)
{
    ChangePlayer("give 1 Stock 9805 1000");
    for (const auto& [base, percent, boost, earned] : {std::tuple{100, 0, 0, "+ 100"}, {35, 10, 3, "+ 114"}}) {
        GiveCardBonus(Slot, percent);
        const auto state = std::make_shared<EventSlotData>();
        state->ResultGetMedalBaseAmount = base;
        OpenFirstPage({{.EventId = Slot, .EventData = state}}, boost);
        WatchUntil("home");
        EXPECT_THAT(TextOf("medals"), testing::AllOf(HasSubstr(earned), testing::EndsWith("持有數 1,000")));
        Open("Home");
    }
}

TEST_F(LiveResultEventTest, ThePageListsNewBingoBallsOnlyAfterShowingTheirDraw)
{
    const auto state = std::make_shared<EventBingoData>();
    state->BingoModel = {.Numbers = Bytes(24), .CardNumber = 2, .RemainingBingoBallNum = 75, .RestPoint = 40};
    std::ranges::generate(state->BingoModel.Numbers, [number = 0]() mutable { return ++number; });
    state->Lottery = {.BallNumbers = {7, 60}};
    OpenFirstPage({{.EventId = Bingo, .EventData = state}});

    // The page's buttons are still disabled. If the player could leave now, the bingo card would appear over the next
    // screen.
    StepUntil([] { return Named("eventStory") != nullptr; });
    EXPECT_FALSE(Named("eventStory")->Get<Button>()->IsInteractable());
    StepUntil([] { return Named("drawn") != nullptr; });
    EXPECT_FALSE(FindWidget("BINGO卡片"))
        << "the button must be hidden, or the player could open the card a second time";
    AwaitText("73 / 75");
    EXPECT_FALSE(Named("home"));
    Press("leave");
    WatchUntil("home");
    EXPECT_THAT(TextsOf("drawn"), ElementsAre("7", "60"));
    EXPECT_FALSE(Named("cover"));
    EXPECT_EQ(TextOf("nextBall"), "40 / 150 P");

    ExpectToldOnce();
    EXPECT_THAT(TextsOf("drawn"), ElementsAre("7", "60"));
}

TEST_F(LiveResultEventTest, EachBossHPLineCrossedGivesAReward)
{
    std::vector<RaidBossHpBonusMaster> lines;
    std::vector<RaidBossHpBonusDetailMaster> rewards;
    for (const auto& [bossId, hp] : {std::pair{31, 600}, {31, 700}, {31, 900}, {31, 1200}, {32, 800}}) {
        lines.push_back({.Id = hp, .AggregationId = bossId, .Hp = hp, .Name = std::to_string(hp)});
        rewards.push_back({.Id = hp, .BonusId = hp, .RewardStockId = 501, .RewardAmount = 1});
    }
    FillTable(lines);
    FillTable(rewards);
    const auto state = std::make_shared<EventRaidData>();
    state->TargetBossInfo = {.BossId = 31, .Number = 1, .Hp = 700};
    state->Damage = 500;
    OpenFirstPage({{.EventId = Raid, .EventData = state}});
    EXPECT_THAT(WatchUntil("home"), ElementsAre(HasSubstr("700\n獲得了獎勵"), HasSubstr("900\n獲得了獎勵")));
    EXPECT_THAT(TextOf("hp"), testing::StartsWith("700 / "));
    ExpectToldOnce();
    EXPECT_THAT(TextOf("hp"), testing::StartsWith("700 / "));
}

TEST_F(LiveResultEventTest, TheLastPokerCardCanAddACharacterBonus)
{
    const auto state = std::make_shared<EventPokerData>();
    state->DrawCards = {{2, Heart}, {3, Heart}, {4, Diamond}, {5, Heart}, {6, Spade}, {9, Heart}, {13, Heart}};
    state->TotalPoint = 100;
    state->ResultGetPoint = 40;
    state->IsFlipCard = true;
    FillTable<PokerCharacterHandMaster>(
        {{.Id = 1, .Name = "老朋友", .CoinAmount = 15, .CharacterIds = {state->DrawCards.back().CharacterId()}}});
    FillTable<PokerCoinMultiplierMaster>({{.Hand = PokerHandCategory::Flush, .Multiplier = 2.3f}});
    OpenFirstPage({{.EventId = Poker, .EventData = state}});

    AwaitText("老朋友");
    EXPECT_EQ(TextOf("bet") + TextOf("betNow"), "85+25");
    StepSeconds(2);
    EXPECT_EQ(TextOf("bet") + TextOf("betNow"), "100+40");
    TapAt({10, 10});
    AwaitText("BET×2.3GET!");
    EXPECT_EQ(TextOf("hand"), "同花");
    Press("showdown");
    WatchUntil("home");
    EXPECT_EQ(TextOf("bet") + " " + TextOf("won"), "0 230");
    ExpectToldOnce();
    EXPECT_EQ(TextOf("bet"), "0");
}

} // namespace
