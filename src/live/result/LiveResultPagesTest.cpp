#include "app/links/DeepLinkManager.h"
#include "app/support/ReviewPopup.h"
#include "assets/sound/testing/HeardSounds.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/world/Camera.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Clipboard.h"
#include "engine/services/standins/SharePanel.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/FindWidget.h"
#include "features/events/raid/RaidLive.h"
#include "features/items/StockListPresenter.h"
#include "features/missions/MissionCompletedModule.h"
#include "features/quests/QuestLive.h"
#include "live/result/exp/LiveResultExpPresenter.h"
#include "live/result/gauge/LiveResultScoreGaugePresenter.h"
#include "live/result/score/LiveResultScorePresenter.h"
#include "live/result/testing/LiveResultTest.h"
#include "live/rules/LiveModel.h"
#include "live/rules/MultiScoreData.h"
#include "live/start/LiveStartInfo.h"
#include "master/cards/CardGrowthMasters.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/missions/MissionMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "master/quests/QuestMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "shared/api/ICardService.h"
#include "shared/api/IUserService.h"

using namespace Shared::Objects;
using namespace testing;

namespace {

class LiveResultPagesTest : public LiveResultTest {
protected:
    LiveResultPagesTest() { ReviewPopupSaveData{.HasShowedBefore = true}.Save(); }

    template <class Page> static void OpenPage(std::shared_ptr<LiveResultData> data)
    {
        Await(LiveResultPresenterBase::OpenPageAsync<Page>(data));
    }

    static std::vector<std::string> NextPage(std::string_view lastButton = "next")
    {
        const std::string page = SceneManager::CurrentSceneName();
        Press("next");
        StepUntil([&] { return SceneManager::CurrentSceneName() != page; });
        return WatchUntil(lastButton);
    }
};

TEST_F(LiveResultPagesTest, ThePagesShowTheResultsThatTheServerStored)
{
    Open<StockListPresenter>();
    DeepLinkManager::SetEnabled(false);
    const auto data = Finish({.Stamina = 5, .Greats = 3, .Misses = 2});
    data->LiveStartInfo->BackSceneType = Type::Of<StockListPresenter>();
    const LiveModel& live = *data->LiveModel;
    const auto& result = data->LiveResult;
    const std::string score = std::to_string(live.Score());

    OpenPage<LiveResultScoreGaugePresenter>(data);
    EXPECT_FALSE(Named("soloRank"));
    WatchUntil("next");
    EXPECT_EQ(TextOf("score"), score);
    EXPECT_NEAR(Named("lit")->Get<Image>()->FillAmount(), live.Score() / (1.4 * live.TargetScore()), 0.001);
    EXPECT_TRUE(Named("soloRank"));

    EXPECT_THAT(NextPage(), ElementsAre(HasSubstr("達成報酬"), HasSubstr("達成報酬一覽")));
    EXPECT_EQ(TextOf("played"), score);
    EXPECT_EQ(TextOf("best"), "最高分 NEW RECORD " + score);
    EXPECT_EQ(TextOf("judgements"), fmt::format("PERFECT {} GREAT 3 GOOD 0 BAD 0 MISS 2", live.TotalNoteCount() - 5));
    EXPECT_EQ(TextOf("combo"), fmt::format("MAX COMBO CLEAR {}", live.TotalNoteCount() - 2));
    EXPECT_EQ(TextOf("rating"), fmt::format("樂曲評級 {0} (+{0}) 評級 {0} (+{0})", result.HighScoreRating));
    EXPECT_FALSE(Named("fullCombo"));

    EXPECT_THAT(NextPage("home"), Contains(AllOf(HasSubstr("RANK UP"), HasSubstr("電力回復了"))));
    EXPECT_THAT(TextOf("player"),
                StartsWith(fmt::format("玩家經驗值 + {} Rank {}", result.UserExp, result.ModifiedUserLevel->Value)));
    EXPECT_EQ(TextOf("staminaBoost"), "使用電力 5 5倍！");
    EXPECT_NEAR(InkOf("5倍！").Center().x, CenterOf(Named("staminaBoost")).x, 3);
    EXPECT_NEAR(InkOf("玩家經驗值").Including(InkOf(std::to_string(result.UserExp))).Center().y,
                CenterOf(Named("player")).y, 3);
    EXPECT_FALSE(Shows("支援成員得一成")) << "this deck has no support members";
    StepSeconds(0.5f);
    std::vector<std::string> drops{"獲得報酬"};
    for (const Reward& reward : result.Rewards)
        drops.push_back(fmt::format("x{}", reward.Num));
    EXPECT_EQ(TextsOf("drops"), drops);
    ExpectServerAgrees();

    Press("樂曲選擇");
    AwaitScreen("StockList");
    EXPECT_TRUE(DeepLinkManager::Enabled());
}

TEST_F(LiveResultPagesTest, SharedPicturesOmitARatingHiddenInTheProfile)
{
    Await(ApiClient::Create<Shared::Services::IUserService>().SetProfileConfigsAsync(
        {ProfileAccessType::HighscoreRating}));
    OpenPage<LiveResultScorePresenter>(Finish({}));
    WatchUntil("next");
    std::string picture;
    const auto camera = Make<Camera>();
    camera->OnDrawn.Add(camera.Get(), [&] { picture = TextOf("rating"); });
    const std::string shown = TextOf("rating");
    Press("share");
    StepUntil([] { return bool(FindFirst<SharePanel>()); });
    EXPECT_THAT(picture, EndsWith("評級 不公開"));
    EXPECT_EQ(TextOf("rating"), shown);
}

TEST_F(LiveResultPagesTest, OnlyAClearedLiveIsSharedAsCleared)
{
    for (const auto& [misses, feat] : {std::pair(0, "通關[EASY]"), {1000, "挑戰[EASY]"}}) {
        OpenPage<LiveResultScorePresenter>(Finish({.Misses = misses}));
        WatchUntil("next");
        Press("share");
        StepUntil([] { return bool(FindFirst<SharePanel>()); });
        FindFirst<SharePanel>()->GetNode()->FindAll<Button>().back()->Click();
        EXPECT_THAT(Clipboard::Get().Text(), HasSubstr(feat));
        StepUntil([] { return !FindFirst<SharePanel>(); });
    }
}

TEST_F(LiveResultPagesTest, SupportMembersAreShownWithTheirGainedAffection)
{
    constexpr int Supporter = 213001;
    ChangePlayer(fmt::format("give 1 Card {}", Supporter));
    Deck& deck = Player::Data->UserDecks.at(Player::Data->MainDeckId);
    deck.CardIds.push_back(Supporter);
    Await(ApiClient::Create<Shared::Services::ICardService>().ModifyDeckContentAsync(deck));

    const auto data = Finish({});
    OpenPage<LiveResultExpPresenter>(data);
    WatchUntil("home");
    const int gained = data->LiveResult.Cards.back()->Affection;
    EXPECT_GT(gained, 0);
    EXPECT_EQ(TextOf("supporters"), std::to_string(gained));
    EXPECT_TRUE(Shows("支援成員得一成"));
    ExpectServerAgrees();

    OpenPage<LiveResultExpPresenter>(data);
    EXPECT_FALSE(Shows("支援成員得一成")) << "opening the page again must not add the affection a second time";
}

TEST_F(LiveResultPagesTest, TheLastPageShowsWhatReplacesRewardsThePlayerAlreadyOwns)
{
    FillTable<CardAffectionRewardMaster>(
        {{.Id = 1, .Affection = 1, .Category = RewardCategory::Honor, .RewardId = 1, .Amount = 1},
         {.Id = 2, .Affection = 500, .Category = RewardCategory::Stock, .RewardId = 9902, .Amount = 1}});
    const auto data = Finish({});
    data->LiveResult.EventData.clear();
    data->LiveResult.Inventory->ConvertedRewards = {
        {{RewardCategory::Honor, 1, 1}, {{RewardCategory::Stock, 9902, 10}}}};
    OpenPage<LiveResultExpPresenter>(data);
    EXPECT_THAT(WatchUntil("home"), Contains(HasSubstr("音色貝殼x10")));
    LeaveAndComeBack();
    EXPECT_THAT(WatchUntil("home"), IsEmpty());
}

TEST_F(LiveResultPagesTest, MissionNoticesDoNotBlockThePageButtons)
{
    OpenPage<LiveResultScoreGaugePresenter>(Finish({}));
    for (const char* button : {"next", "next", "home"}) {
        WatchUntil(button);
        const AchievementMaster* achievement = AchievementMaster::First();
        MissionCompletedModule::Play({}, {achievement->Id});
        AwaitText(achievement->Title);
        Press(button);
    }
}

TEST_F(LiveResultPagesTest, RepeatingTheSameFullComboIsNotCelebrated)
{
    HeardSounds sounds;
    for (const bool isFirst : {true, false}) {
        OpenPage<LiveResultScorePresenter>(Finish({}));
        EXPECT_EQ(Named("fullCombo") != nullptr, !isFirst);
        EXPECT_EQ(WatchUntil("next").empty(), !isFirst);
        EXPECT_EQ(Named("newRecord") != nullptr, isFirst);
        EXPECT_TRUE(Named("fullCombo"));
        EXPECT_EQ(std::ranges::count(sounds.Take(), OutgameSE::FullCombo), isFirst ? 1 : 0);

        Press("goals");
        EXPECT_THAT(WatchUntil("next"),
                    ElementsAre(AllOf(HasSubstr("達成報酬一覽"), Not(HasSubstr("這次的分數不計入")))));
        Open("Home");
    }
}

TEST_F(LiveResultPagesTest, AScoreWithABossBonusIsMarkedAsNotCountingForTheRank)
{
    constexpr int Shaft = 32;
    const auto data = Finish({});
    data->LiveStartInfo->Kind = RaidLive::Against(RaidBossMaster::Get(Shaft));
    --data->LiveResult.ClearInfo->Score;
    OpenPage<LiveResultScorePresenter>(data);
    EXPECT_THAT(WatchUntil("next"), Contains(HasSubstr("這次的分數不計入")));
}

TEST_F(LiveResultPagesTest, TheLivePassRevealsScoreAndTimingDetails)
{
    const auto data = Finish({.Greats = 4, .HasLivePass = true});
    OpenPage<LiveResultScorePresenter>(data);
    WatchUntil("next");
    Tap(Named("scoreKind"));
    EXPECT_EQ(TextOf("played"), std::to_string(data->LiveModel->TechnicalScore()));

    Press("timingDetail");
    EXPECT_THAT(TextOf("judgements"),
                AllOf(StartsWith("JUST PERFECT"), HasSubstr("GREAT 4 0 4"), Not(HasSubstr("MISS 0 0"))));
    EXPECT_FALSE(Named("timing"));
    Press("timingDetail");
    EXPECT_TRUE(Named("timing") && !Named("timingPanel"));
}

TEST_F(LiveResultPagesTest, AMedleyCanBeSavedAsASetList)
{
    OpenPage<LiveResultScorePresenter>(Finish({.Charts = {AnyChart(0), AnyChart(1)}, .Misses = 1}));
    EXPECT_THAT(WatchUntil("next"), ElementsAre(HasSubstr(fmt::format("[Easy]{} 1次", AnyChart(1)->Music()->Name))));
    EXPECT_THAT(TextsOf("medley"), ElementsAre("Easy", AnyChart(0)->LevelText(), "Easy", AnyChart(1)->LevelText()));
    EXPECT_FALSE(Named("best") || Named("rating") || Named("goals"));
    Press("keepMedley");
    AwaitText("曲目列表儲存");
}

TEST_F(LiveResultPagesTest, ThePlayerCanCommentOnABoothsSetList)
{
    const auto data = Finish({.Charts = {AnyChart(0), AnyChart(1)}, .Booth = {{.UserIdx = 1, .Title = "今晚"}}});
    OpenPage<LiveResultScorePresenter>(data);
    Acknowledge("通關次數達成報酬已送出。");
    AwaitText("遊玩留言本留言");
    Settle();
    EXPECT_EQ(TextOf("logScore"), std::to_string(data->LiveModel->Score()));
    EXPECT_FALSE(Named("stamp"));

    Fill(Named("commentInput"), "<size=99>讚");
    Press("stampButton");
    EXPECT_EQ(TextOf("comment"), "<size=99>讚");
    EXPECT_TRUE(Named("stamp"));

    _server.Command("fail AddScoreLogAsync 203");
    Press("留言");
    Press("OK");
    _server.TakeCalls();
    Press("留言");
    WatchUntil("next");
    EXPECT_THAT(_server.TakeCalls(), ElementsAre("IDJBoothService/AddScoreLogAsync"));
}

TEST_F(LiveResultPagesTest, MultiplayerResultsShowTheRoomsTotalScore)
{
    const auto data = Finish({.Misses = 1});
    data->MultiScore = std::make_shared<MultiScoreData>(MultiScoreData{30'000'000, {20'000'000, 1}});
    OpenPage<LiveResultScoreGaugePresenter>(data);
    WatchUntil("next");
    EXPECT_EQ(TextOf("score"), "20000001");
    EXPECT_TRUE(Named("roomRank") && !Named("soloRank"));
    NextPage();
    EXPECT_FALSE(Named("best") || Named("rating") || Named("roomRank"));
    NextPage("home");
    EXPECT_TRUE(Named("miniRanks") && !Named("soloRank"));
}

TEST_F(LiveResultPagesTest, TheLessonsResultHasOnlyAScorePage)
{
    const auto lesson = ChartMaster::First([](const ChartMaster* chart) { return chart->Music()->IsLesson(); });
    OpenPage<LiveResultScorePresenter>(Finish({.Charts = {lesson}, .Stamina = 0}));
    EXPECT_THAT(WatchUntil("home"), IsEmpty());
    EXPECT_FALSE(Named("next") || Named("rating"));
    ExpectServerAgrees();

    // The button "again" leads back to the screen on which the live was started. This live was started without such a
    // screen, so the button leads home.
    Press("again");
    AwaitScreen("Home");
}

TEST_F(LiveResultPagesTest, AQuestGivesTheCardsNoAffection)
{
    Open<StockListPresenter>();
    const auto data = Finish({});
    data->LiveStartInfo->Kind = std::make_shared<QuestLive>(QuestBlockMaster::First());
    data->LiveStartInfo->BackSceneType = Type::Of<StockListPresenter>();
    OpenPage<LiveResultExpPresenter>(data);
    WatchUntil("next");
    EXPECT_EQ(Player::FindCard(data->LiveResult.Cards.at(0)->Id)->Affection, 0);
    EXPECT_FALSE(Named("home") || Named("again"));
    Press("next");
    AwaitScreen("StockList");
}

TEST_F(LiveResultPagesTest, ThePlayerCannotReturnToAnEndedEvent)
{
    const EventMaster past{.StartDate = Date(2020, 1, 1), .ReceptionCloseDate = Date(2020, 1, 2)};
    const auto data = Finish({});
    data->LiveStartInfo->BackSceneAvailableTerm = &past;
    OpenPage<LiveResultExpPresenter>(data);
    WatchUntil("home");
    Press("again");
    Acknowledge("活動已結束。");
    Press("home");
    AwaitScreen("Home");
}

TEST_F(LiveResultPagesTest, ThePlayerCanLeaveAPageWhosePopupFails)
{
    const auto data = Finish({.Stamina = 5});
    Layouts::Define("Popup/Content/PlayerRankupPopup", "<NoSuchThing/>");
    OpenPage<LiveResultExpPresenter>(data);
    Press("home");
    AwaitScreen("Home");
    EXPECT_THAT(TakeErrors(), Contains(HasSubstr("A page of the results has failed")));
    ExpectServerAgrees();
}

TEST_F(LiveResultPagesTest, LeavingTheResultsEnablesDeepLinks)
{
    DeepLinkManager::SetEnabled(false);
    OpenPage<LiveResultExpPresenter>(Finish({}));
    WatchUntil("home");
    EXPECT_FALSE(DeepLinkManager::Enabled());
    Open<StockListPresenter>();
    EXPECT_TRUE(DeepLinkManager::Enabled());
}

TEST_F(LiveResultPagesTest, ADJSimulatorSessionShowsResultsWithoutAChart)
{
    OpenPage<LiveResultExpPresenter>(LiveResultData::CreateFromDJSimulator(Finish({})->LiveResult, false));
    WatchUntil("俱樂部");
    EXPECT_FALSE(Named("chart"));
}

} // namespace
