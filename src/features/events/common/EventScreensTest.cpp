#include "engine/scene/Scenes.h"
#include "engine/widgets/FindWidget.h"
#include "features/events/EventKind.h"
#include "features/events/EventNextEpisodeView.h"
#include "features/events/common/EventCommonButtonsView.h"
#include "features/events/common/EventRanks.h"
#include "features/events/common/EventTopPresenter.h"
#include "features/events/medley/EventMedleyModule.h"
#include "features/events/poker/EventPokerCardCheckPopup.h"
#include "features/events/poker/EventPokerFoldPopup.h"
#include "features/events/poker/TrumpCard.h"
#include "features/events/ranking/EventRankingInfoCarousel.h"
#include "features/events/slot/EventSlotMachinePresenter.h"
#include "features/events/slot/SlotAutoSaveData.h"
#include "framework/popup/OpenPopup.h"
#include "master/episodes/ChapterMasters.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventMaster.h"
#include "master/events/SlotMasters.h"
#include "master/items/ExchangeMaster.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"

using Shared::Objects::EpisodeStatus;
using Shared::Services::EventPokerData;
using testing::AllOf;
using testing::Contains;
using testing::HasSubstr;
using testing::IsSupersetOf;
using testing::Not;

namespace {

constexpr int Medley = 1, Bingo = 2, Slot = 4, Poker = 5;

class EventScreensTest : public ScreenTest {
protected:
    void OpenTop(int eventId, Date now)
    {
        ChangePlayer("clock " + now.ToString("yyyy-MM-dd HH:mm"));
        const EventMaster* event = EventMaster::Get(eventId);
        Open<EventTopPresenter>([event](Ref<EventTopPresenter> screen) { return screen->InitializeAsync(event); });
        StepSeconds(1);
    }
    void OpenTop(int eventId) { OpenTop(eventId, EventMaster::Get(eventId)->StartDate.AddHours(30)); }
};

TEST_F(EventScreensTest, TheButtonsOfAnEventPageDisappearWhenThePlayerLeavesIt)
{
    const EventMaster* event = EventMaster::Get(Medley);
    ChangePlayer("clock " + event->StartDate.AddHours(30).ToString("yyyy-MM-dd HH:mm"));
    Open<EventTopPresenter>([event](Ref<EventTopPresenter> screen) { return screen->InitializeAsync(event); });
    Open("StockList");
    StepSeconds(1);
    EXPECT_FALSE(FindFirst<EventMedleyModule>());
}

TEST_F(EventScreensTest, TheEventPageChangesWhenTheEventCloses)
{
    const EventMaster* event = EventMaster::Get(Poker);
    OpenTop(Poker);
    EXPECT_EQ(TextOf("rank"), "-");
    EXPECT_FALSE(Named("limited")) << "this event has no daily ranking";
    Press("ranking");
    AwaitScreen("EventRanking");
    EXPECT_TRUE(Shows("TOP20"));
    GoBackTo("EventTop");
    Press("rewards");
    AwaitScreen("EventRewards");
    EXPECT_TRUE(Shows("100Pt"));

    OpenTop(Poker, event->ReceptionCloseDate.AddMinutes(1));
    EXPECT_EQ(TextOf("rank"), "??");
    EXPECT_TRUE(Shows("統計中！") && TextOf("finished").contains("活動已結束"));
    EXPECT_FALSE(FindWidget("fold")) << "the event's game is over, so this button must be gone";
    EXPECT_THAT(TextOf("nextEpisode"), HasSubstr("已截止"));
    OpenTop(Poker, event->ResultAnnouncementDate.AddMinutes(1));
    EXPECT_EQ(TextOf("rank"), "-");
}

TEST_F(EventScreensTest, TheRankingAndTheRewardsShowTheSamePointsAsTheEventPage)
{
    const auto reward = [](int id, int points) {
        return EventPointRewardMaster{.Id = id,
                                      .AggregationPrimaryKey = 50,
                                      .RequiredPoint = points,
                                      .Category = RewardCategory::Stock,
                                      .RewardId = 501,
                                      .Amount = id};
    };
    FillTable<EventPointRewardMaster>({reward(1, 4200), reward(4, 9000), reward(3, 5000)});
    ChangePlayer("clock " + EventMaster::Get(Poker)->StartDate.AddHours(30).ToString("yyyy-MM-dd HH:mm"));
    ChangePlayer("veteran 1");
    OpenTop(Poker);
    EXPECT_FALSE(Shows("x1")) << "the veteran command marks earlier rewards as told, so they must not be announced";
    TellPointRewardsAsync({{{50, Shared::Objects::EventRank::MainNumber}, {.Point = 4200}}}, {{50, 0}}).Forget();
    AwaitText("x1"); // the reward for these points
    Press("關閉");
    Settle();
    EXPECT_EQ(TextOf("points"), "4200");
    EXPECT_EQ(TextOf("nextReward"), "x3 乾電池x3 距離下一個報酬 800 Pt");
    EXPECT_THAT(TextOf("nextEpisode"), HasSubstr("距離下一話 800 Pt"));
    const std::string rank = TextOf("rank");

    Press("ranking");
    AwaitScreen("EventRanking");
    EXPECT_THAT(TextsOf("rankings"), AllOf(Contains("4200"), Contains(rank + "th")));
    GoBackTo("EventTop");
    Press("rewards");
    AwaitScreen("EventRewards");
    EXPECT_THAT(TextsOf("rewards"), AllOf(IsSupersetOf({"4200", rank.c_str()}), Contains("達成").Times(1)));
}

TEST_F(EventScreensTest, EventPointsUnlockChaptersOfTheEventStory)
{
    ChangePlayer("clock " + EventMaster::Get(Bingo)->StartDate.AddHours(30).ToString("yyyy-MM-dd HH:mm"));
    ChangePlayer("veteran 1"); // gives the player 4200 points
    OpenTop(Bingo);
    EXPECT_EQ(TextOf("nextEpisode"), "送魚回家 2/3話 已解放 距離下一話 5800 Pt");
    Press("eventStory");
    AwaitScreen("ChapterSelect");
    Rest();
    EXPECT_TRUE(Shows("零條"));
    Press("有人在洗澡");
    Rest();
    EXPECT_EQ(TextOf("requirements"), "・閱讀上一話故事") << "only the last chapter must be missing, not points";
}

TEST_F(EventScreensTest, TheStoryUnlocksNewlyEarnedChaptersWhenThePlayerComesBack)
{
    OpenTop(Bingo);
    Press("eventStory");
    AwaitScreen("ChapterSelect");
    ChangePlayer("veteran 1");
    OpenTop(Bingo);
    Await(SceneManager::BackAsync());
    Rest();
    Press("有人在洗澡");
    Rest();
    EXPECT_EQ(TextOf("requirements"), "・閱讀上一話故事") << "only the last chapter must be missing, not points";
}

TEST_F(EventScreensTest, TheRewardsScreenUpdatesItsPointsWhenThePlayerComesBack)
{
    OpenTop(Bingo);
    Press("rewards");
    AwaitScreen("EventRewards");
    EXPECT_THAT(TextsOf("rewards"), Not(Contains("4200")));
    ChangePlayer("veteran 1");
    OpenTop(Bingo);
    Await(SceneManager::BackAsync());
    EXPECT_THAT(TextsOf("rewards"), Contains("4200"));
}

TEST_F(EventScreensTest, ReadChaptersStayOpenWhenTheEventReturns)
{
    OpenTop(Bingo);
    EXPECT_THAT(TextOf("nextEpisode"), HasSubstr("1/3話 已解放"));
    const EventMaster* event = EventMaster::Get(Bingo);
    for (const EventEpisodeMaster* chapter : event->GetEpisodes())
        Player::UpdateEpisodes({{EpisodeCategory::Event, chapter->Id, EpisodeStatus::ReadCompleted}});
    FindFirst<EventNextEpisodeView>()->SetData(event, 0);
    EXPECT_THAT(TextOf("nextEpisode"), HasSubstr("3/3 COMPLETE!"));
}

TEST_F(EventScreensTest, TheShopButtonShowsNoBalanceIfTheShopTakesSeveralCurrencies)
{
    ChangePlayer("give 1 Stock 9803 1250");
    OpenTop(Bingo);
    EXPECT_EQ(TextOf("shop"), "交換所") << "this shop takes several currencies, so the button must not show an amount";
    EditTable<ExchangeItemMaster>(
        [](auto& offers) { std::erase_if(offers, [](const auto& offer) { return offer.RequiredStockId1 != 9803; }); });
    OpenTop(Bingo);
    EXPECT_EQ(TextOf("shop"), "交換所 1,250");
}

TEST_F(EventScreensTest, TheEventPageShowsPokerHandAndChipRank)
{
    const EventMaster* event = EventMaster::Get(Poker);
    OpenTop(Poker);
    const auto state = std::make_shared<EventPokerData>();
    state->DrawCards = {{13, TrumpSuit::Spade}, {1, TrumpSuit::Heart}, {7, TrumpSuit::Club}};
    state->Ranks = {{{50, 0}, {.Point = 9, .Rank = 8}}, {{51, 0}, {.Point = 7, .Rank = 6}}};
    EventKind::Of(event).SetUpTopAsync({event, {.EventData = state}, FindFirst<EventCommonButtonsView>()}).Forget();
    StepUntil([] { return TextOf("chipRank") == "6"; });
    Rest();
    EXPECT_THAT(TextsOf("table"), IsSupersetOf({"K", "A", "7"}));

    Press("chipRanking");
    AwaitScreen("EventRanking");
    EXPECT_EQ(FindFirst<EventRankingInfoCarousel>()->SelectedIndex(), 1)
        << "the ranking of the chips is the second one, after that of the points";
}

TEST_F(EventScreensTest, TheRankingOfAnyDayCanBeRead)
{
    OpenTop(Bingo, EventMaster::Get(Bingo)->StartDate.AddHours(54));
    Press("ranking");
    AwaitScreen("EventRanking");
    Press("nextRanking");
    AwaitText("第3天");
    Press("changeDay");
    Settle();
    Fill(Named("typedDay"), "1");
    EXPECT_THAT(TextOf("days"), AllOf(HasSubstr("第3天"), HasSubstr("第1天")));
    Press("變更");
    Rest();
    EXPECT_THAT(TextOf("day"), HasSubstr("第1天"));
}

TEST_F(EventScreensTest, AnUnknownRankingDoesNotHideTheOtherRankings)
{
    OpenTop(Poker);
    EditTable<EventAggregationBaseMaster>([](auto& rankings) {
        std::erase_if(rankings, [](const auto& row) {
            return row.EventPrimaryKey == Poker && row.AggregationType != EventAggregationType::MainAddPoint;
        });
    });
    Press("ranking");
    AwaitScreen("EventRanking");
    EXPECT_TRUE(Shows("TOP20"));
}

TEST_F(EventScreensTest, ThePokerHandShowsItsStakedPoints)
{
    OpenTop(Poker);
    const auto hand = std::make_shared<EventPokerData>();
    hand->DrawCards = {{13, TrumpSuit::Spade}, {1, TrumpSuit::Heart}};
    hand->TotalPoint = 340;
    OpenPopupAsync<EventPokerCardCheckPopup>(EventMaster::Get(Poker), *hand).Forget();
    AwaitText("押在這手牌上的點數");
    EXPECT_EQ(TextOf("stake"), "340");
    AwaitText("K");
    AwaitText("A");
    Press("關閉");
    Settle();

    OpenPopupAsync<EventPokerFoldPopup>(EventMaster::Get(Poker), std::vector<Engine::Ref<TrumpCard>>(), hand, nullptr)
        .Forget();
    AwaitText("放棄的點數");
    EXPECT_TRUE(Shows("340"));
}

TEST_F(EventScreensTest, ANewPokerHandCostsOneStamina)
{
    OpenTop(Poker);
    ChangePlayer("stamina 1 1");
    Press("fold");
    AwaitText("卡片重置確認");
    EXPECT_EQ(TextOf("staminaNow") + " → " + TextOf("staminaThen"), "1 → 0");
    Settle();
    PressKey(Key::Enter);
    Settle();
    EXPECT_TRUE(Shows("放棄的點數")) << "a second press of Enter must not give up the hand";
    Press("卡片重置");
    StepUntil([] { return Player::Data->Voltage.GetCurrentValue() == 0; });
    StepSeconds(4);
    ExpectServerAgrees();

    Press("fold");
    AwaitText("電力不足。");
}

TEST_F(EventScreensTest, ASlotBetCostsTheShownPrice)
{
    ChangePlayer("give 1 Stock 9805 250");
    EditTable<SlotRewardMaster>([](std::vector<SlotRewardMaster>& prizes) {
        for (SlotRewardMaster& prize : prizes)
            prize.Amount = 3;
    });
    OpenTop(Slot);
    Press("toMachine");
    AwaitScreen("EventSlotMachine");
    Press("short");
    for (const auto& [bet, price] : {std::pair{"largeBet", 100}, {"singleBet", 10}}) {
        Press(bet);
        EXPECT_EQ(TextOf("price"), fmt::format("這次投入 {}", price));
        const int coins = Player::GetStockNum(9805);
        Press("play");
        AwaitText("關閉");
        EXPECT_TRUE(Shows(fmt::format("x{}", 3 * price / 10)));
        EXPECT_EQ(Player::GetStockNum(9805), coins - price);
        Press("關閉");
        Settle();
    }
    ExpectServerAgrees();
}

TEST_F(EventScreensTest, ALargeBetCannotIncludeMorePlaysThanChanceTimeHasLeft)
{
    ChangePlayer("give 1 Stock 9805 250");
    const auto machine = std::make_shared<Shared::Services::EventSlotData>();
    machine->ChanceTimeCount = 3;
    OpenTop(Slot);
    Open<EventSlotMachinePresenter>(
        [machine](auto screen) { return screen->InitializeAsync(machine, EventMaster::Get(Slot)); });
    Press("largeBet");
    EXPECT_EQ(TextOf("price"), "這次投入 30");
}

TEST_F(EventScreensTest, TheSlotMachineSumsUpAnAutomaticRun)
{
    ChangePlayer("give 1 Stock 9805 30");
    OpenTop(Slot);
    EXPECT_EQ(TextOf("coins"), "80") << "30 coins from the console, and 50 that the event gives to everyone";
    Press("toMachine");
    AwaitScreen("EventSlotMachine");
    Press("prizes");
    Settle();
    EXPECT_THAT(TextsOf("jackpots"), Contains("x100"));
    EXPECT_THAT(TextsOf("wins"), IsSupersetOf({"x1", "x2"}));
    EXPECT_THAT(TextsOf("misses"), Contains("三個不一樣的時候").Times(1))
        << "the results of the chance time must not be listed here";
    Press("關閉");
    Settle();
    Press("short");
    Press("play");
    AwaitText("關閉");
    StepSeconds(1);
    TapAt({20, 20});
    StepUntil([] { return !Shows("關閉"); });
    ExpectServerAgrees();
    EXPECT_EQ(TextOf("coins"), std::to_string(Player::GetStockNum(9805)));

    // If the event ends during an automatic run, the run ends too. The button that stops the run is then disabled, and
    // the button that starts one works again.
    _server.Command("fail PlaySlotAsync 124");
    Press("auto");
    Acknowledge("活動已結束");
    StepUntil([] { return !Named("stopAuto")->Get<Button>()->Interactable(); });

    // The player can stop the run while the reels are turning.
    const int coins = Player::GetStockNum(9805);
    Press("auto");
    StepSeconds(1);
    EXPECT_EQ(TextOf("mostPlays"), std::to_string(coins / 10));
    Press("stopAuto");
    AwaitText("執行SLOT1次。");
    Press("關閉");

    // The next run uses up the remaining coins, ten for each play.
    Press("auto");
    AwaitText("AUTO結果", 200);
    EXPECT_LT(Player::GetStockNum(9805), 10);
    ExpectServerAgrees();
    StepUntil([] { return SlotAutoSaveData::Load().RewardIds.empty(); });
}

TEST_F(EventScreensTest, TheSlotMachineSumsUpAnInterruptedAutomaticRun)
{
    const SlotRewardMaster* prize = SlotRewardMaster::GetList().front();
    SlotAutoSaveData{.EventId = Slot, .Multiplier = 3, .RewardIds = {prize->Id}}.Save();
    OpenTop(Slot);
    Press("toMachine");
    AwaitText("執行SLOT1次。");
    EXPECT_TRUE(Shows(fmt::format("x{}", 3 * prize->Amount)));
    Press("關閉");
    StepUntil([] { return SlotAutoSaveData::Load().RewardIds.empty(); });
}

TEST_F(EventScreensTest, WhenTheEventReturnsTheOldSlotResultsAreNotShown)
{
    ChangePlayer("give 1 Stock 9805 1000");
    OpenTop(Slot);
    Press("toMachine");
    AwaitScreen("EventSlotMachine");
    Press("auto");
    StepUntil([] { return !SlotAutoSaveData::Load().RewardIds.empty(); });
    Open("StockList");
    OpenTop(Slot, EventMaster::Get(Slot)->StartDate.AddDays(35).AddHours(30));
    Press("toMachine");
    AwaitScreen("EventSlotMachine");
    StepSeconds(1);
    EXPECT_FALSE(Shows("AUTO結果"));
    EXPECT_TRUE(SlotAutoSaveData::Load().RewardIds.empty());
}

} // namespace
