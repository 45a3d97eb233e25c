#include "engine/canvas/Rect.h"
#include "engine/text/Label.h"
#include "features/missions/IMissionDetailExtensions.h"
#include "features/missions/MissionCompletedModule.h"
#include "features/missions/panels/MissionPanelModule.h"
#include "features/missions/panels/MissionPanelPresenterBase.h"
#include "framework/adv/character/testing/TestModels.h"
#include "master/events/EventMaster.h"
#include "master/music/DJSimulatorSetlistMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"
#include "shared/api/IEpisodeService.h"
#include "shared/api/ILiveService.h"
#include "shared/consts/Consts.h"
#include "shared/helpers/DateTimeHelper.h"
#include "ui/buttons/SingleTouchButton.h"

using namespace Shared::Services;
using testing::Contains;
using testing::HasSubstr;

namespace {

class MissionScreensTest : public ScreenTest {
protected:
    // Reads an episode. This completes a mission in the first step of the tutorial missions.
    static void ReadStory()
    {
        Await(ApiClient::Create<IEpisodeService>().ReadEpisodeAsync(EpisodeCategory::Unit, 110001, false, 0));
        Await(Player::InitializeAsync());
    }

    static Task<> Play(const MissionReceiveResponse& response)
    {
        return SceneManager::GetModule<MissionPanelModule>()->SetDataAsync(
            MissionPanelMaster::Where(
                [&](const auto* panel) { return response.Groups.contains(panel->GroupPrimaryKey); }),
            std::make_shared<MissionReceiveResponse>(response));
    }
};

TEST_F(MissionScreensTest, AClearedMissionPaysItsRewardOnce)
{
    Open("Home");
    ReadStory();
    StepUntil([] { return Shows("認識鄰居"); });
    Press("任務");
    AwaitScreen("MissionTop");
    EXPECT_THAT(TextsOf("tutorial"), testing::IsSupersetOf({"STEP1 : 1/4", "NEW"}));
    EXPECT_THAT(TextsOf("chart"), testing::AllOf(Contains("-"), testing::Not(Contains("NEW"))));
    StepUntil([] { return Shows("本週的里民服務 : 0/6"); });

    const int before = Player::GetDiamondNum();
    Tap(Named("tutorial"));
    Acknowledge("達成報酬", "關閉");
    EXPECT_THAT(TextsOf("missions"), Contains("CLEAR"));
    EXPECT_EQ(Player::GetDiamondNum(), before + 100);
    ExpectServerAgrees();

    GoBackTo("MissionTop");
    EXPECT_FALSE(Shows("NEW"));
}

TEST_F(MissionScreensTest, HomeShowsTheNextMissionAfterACompletedMission)
{
    Open("Home");
    EXPECT_THAT(TextsOf("nextMission"), Contains("演奏 1 次 LIVE，漏拍也算。"));
    Tap(Named("nextMission"));
    Settle();
    EXPECT_TRUE(Named("description"));
    const auto service = ApiClient::Create<ILiveService>();
    const auto play = Await(service.StartSoloLiveAsync({.ChartIds = {1100011}, .VoltageUseCount = 1, .DeckId = 1}));
    _server.Command("curtain");
    Await(service.FinishAsync({.PlayIdx = play.PlayIdx, .ScoreData = {.Hp = 0}}));
    AwaitText("用排練卡帶提升成員的等級。");
    Settle();
    EXPECT_FALSE(Named("description"));
}

TEST_F(MissionScreensTest, TappingATileOpensItsMissionsOrShowsWhyItCannot)
{
    Open("MissionTop");
    _server.Command("fail ReceiveRewardAndGetMissionDetailsAsync 124");
    Tap(Named("tutorial"));
    Acknowledge("現在不是開放期間。");
    EXPECT_EQ(SceneManager::CurrentSceneName(), "MissionTop");
    EXPECT_THAT(TakeErrors(), testing::SizeIs(1));

    for (const auto& [tile, screen] :
         {std::pair("timeLimited", "TimeLimitedMission"), {"achievement", "AchievementMission"}}) {
        Tap(Named(tile));
        AwaitScreen(screen);
        GoBackTo("MissionTop");
    }
}

// A panel of missions reloads when one of its missions has been done in a popup. The player has not asked for the
// reload, so no message appears if it fails.
TEST_F(MissionScreensTest, AFailedAutomaticReloadShowsNoMessage)
{
    EditTable<CommandMaster>([](auto& commands) {
        for (CommandMaster& command : commands)
            command.Command = "popup:LikeListPopUp";
    });
    Open("TutorialMission");
    _server.Command("fail ReceiveRewardAndGetMissionDetailsAsync 124");
    MissionCompletedModule::Play({1101}, {});
    StepUntil([] { return bool(Named("MissionCompletedModule")); });
    StepUntil([] { return !Named("MissionCompletedModule"); });
    Rest();
    ExpectError("124");
    EXPECT_FALSE(Shows("現在不是開放期間。"));
    EXPECT_EQ(SceneManager::CurrentSceneName(), "TutorialMission");
}

TEST_F(MissionScreensTest, RewardsAppearEvenIfTheScreenOpensSlowly)
{
    Open("Home");
    ReadStory();
    Await(SceneManager::LoadSceneAsync("TutorialMission", [](auto) { return Delay(5); }));
    Acknowledge("達成報酬", "關閉");
}

TEST_F(MissionScreensTest, TheSpeechBubbleDoesNotCoverTheBanners)
{
    TestModels::Install();
    Open("TimeLimitedMission");
    StepUntil([] { return Named("bubble") && Named("bubble")->GetRect()->Scale().x == 1; });
    Named("bubble")->Find<Label>()->SetText("今年的歌，你有沒有覺得哪裡……\n沒事。");
    Settle();
    const Box said = Named("bubble")->GetRect()->WorldBounds();
    for (const char* banner : {"banner1", "banner4"})
        EXPECT_FALSE(said.Overlaps(Named(banner)->Find<SingleTouchButton>()->GetRect()->WorldBounds())) << banner;
}

TEST_F(MissionScreensTest, FinishingAStepOpensTheNextStep)
{
    ChangePlayer("veteran 1");
    Open("MissionTop");
    constexpr int FirstGrade = 43;
    EXPECT_THAT(TextsOf("chart"), Contains(MissionPanelMaster::Get(FirstGrade)->Name));
    Tap(Named("chart"));
    Acknowledge("達成報酬", "關閉");
    Acknowledge("通關達成報酬", "關閉");
    StepUntil([] { return Shows("黑膠月亮 Normal"); });
}

TEST_F(MissionScreensTest, EachStepShowsItsRewardsUnderItsOwnBanner)
{
    Open("TutorialMission");
    std::vector<MissionPanelMaster> panels{*MissionPanelMaster::Get(11), *MissionPanelMaster::Get(12)};
    panels[1].BannerGroup = 2;
    FillTable(panels);
    MissionReceiveResponse response;
    response.Groups[1] = {.Panels = {{11, {AchieveState::JustComplete, {{1101, 9}}, {1101}}},
                                     {12, {AchieveState::None, {{1201, 5}}, {1201}}}},
                          .Step = 2};
    const Task<> played = Play(response);
    EXPECT_TRUE(Shows("1/1"));
    Acknowledge("達成報酬", "關閉");
    Acknowledge("通關達成報酬", "關閉");
    Acknowledge("達成報酬", "關閉");
    Await(played);
    EXPECT_TRUE(Shows("多走幾趟"));

    Tap(Named("banner1"));
    StepSeconds(2);
    EXPECT_TRUE(Shows("推第一格") && Named("allCompleted"));
    EXPECT_FALSE(Shows("達成報酬"));
}

TEST_F(MissionScreensTest, AMissionsRewardWaitsUntilThePreviousStepIsComplete)
{
    Open("TutorialMission");
    MissionReceiveResponse response;
    response.Groups[1] = {.Panels = {{12, {.Values = {{1201, 5}}}}}, .Step = 1};
    Await(Play(response));
    EXPECT_EQ(TextOf("missions"), "");
    Press("認路");
    EXPECT_THAT(TextsOf("missions"), testing::IsSupersetOf({"多走幾趟", "CLEAR", "前頁完成後領取"}));
}

TEST_F(MissionScreensTest, ATapSkipsTheStampAnimation)
{
    Open("TutorialMission");
    MissionReceiveResponse response = Current<MissionPanelPresenterBase>()->GetMock();
    response.Groups.at(1).Panels.at(11).RewardedIds = {1101};
    Play(response).Forget();
    Step();
    ASSERT_TRUE(Named("stamping"));
    TapAt({10, 10});
    StepSeconds(0.1f);
    EXPECT_FALSE(Named("stamping"));
}

TEST_F(MissionScreensTest, AChallengeMissionLeadsToItsSong)
{
    Open("TimeLimitedMission");
    EXPECT_FALSE(Named("needsPass"));
    Tap(Named("banner3"));
    EXPECT_TRUE(Named("needsPass"));
    Tap(Named("banner1"));

    Tap(Labelled("課題曲"));
    Settle();
    EXPECT_THAT(TextOf("window"), testing::AllOf(HasSubstr("〜"), testing::Not(HasSubstr("#"))));
    const std::string description = TextOf("description");
    Press("挑戰");
    AwaitScreen("SingleMusicSelect");
    EXPECT_THAT(description, HasSubstr("〈" + TextOf("songName") + "〉"));
}

TEST_F(MissionScreensTest, AChallengePaysEvenIfItsSongIsMissing)
{
    const MissionDetailMaster* challenge =
        MissionDetailMaster::First([](const auto* mission) { return mission->IsChallengeMusicMission(); });
    Open("TimeLimitedMission");
    MissionReceiveResponse response;
    response.Groups[challenge->Panel()->GroupPrimaryKey].Panels[challenge->PanelPrimaryKey] = {
        .Values = {{challenge->Id, challenge->ConditionValue()}}, .RewardedIds = {challenge->Id}};
    const Task<> played = Play(response);
    Acknowledge("達成報酬", "關閉");
    Await(played);

    Tap(Labelled("課題曲"));
    Settle();
    EXPECT_THAT(TextOf("description"), HasSubstr("〈無〉"));
    EXPECT_FALSE(Shows("挑戰"));
}

TEST_F(MissionScreensTest, LockedMissionsShowWhichPassTheyNeed)
{
    EditTable<MissionGroupMaster>([](auto& groups) {
        for (MissionGroupMaster& group : groups)
            if (group.SubscriptionId != 0)
                group.SubscriptionId = Shared::Consts::PurchaseConsts::LivePassId;
    });
    Open("TimeLimitedMission");
    Tap(Named("banner3"));
    EXPECT_THAT(TextOf("needsPass"), HasSubstr("LIVE PASS"));
    Press("前往購買");
    AwaitScreen("DiamondShop");
}

TEST_F(MissionScreensTest, TooManyBannersOverlapSoThatTheyFitTheColumn)
{
    std::vector<MissionPanelMaster> panels(5, *MissionPanelMaster::Get(11));
    for (int index = 0; MissionPanelMaster & panel : panels)
        panel.Id = panel.BannerGroup = ++index;
    Open("TutorialMission");
    const Ref<Rect> column = Named("banners")->GetRect();
    const float height = Named("banner1")->GetRect()->Height();
    column->SetHeight(3 * height);
    FillTable(panels);
    MissionReceiveResponse response;
    response.Groups[1].Panels = {{1, {AchieveState::Completed}}, {2, {AchieveState::Completed}}};
    Await(Play(response));

    EXPECT_FLOAT_EQ(Named("banner5")->GetRect()->Position().y, -2 * height);
    std::vector<std::string> fromTheBottom;
    for (const Ref<Node>& banner : Named("banner1")->Parent()->Children())
        if (banner->IsActive())
            fromTheBottom.emplace_back(banner->Name());
    EXPECT_THAT(fromTheBottom, testing::ElementsAre("banner5", "banner4", "banner1", "banner2", "banner3"));
}

TEST_F(MissionScreensTest, AMissionShowsTheReleaseDateOfItsSetList)
{
    EditTable<CommandMaster>([](auto& commands) { commands.at(7).Command = "scene:DJSimulatorDeckSelect,12"; });
    FillTable<DJSimulatorSetlistMaster>({{.Id = 12, .StartDate = Date(2999, 3, 4, 18, 30).AddSeconds(59.6)}});
    Open("TutorialMission");
    EXPECT_TRUE(Shows("03/04 18:31\n公開"));
}

TEST_F(MissionScreensTest, TheTutorialAllowsOnlyTheFirstOpenMission)
{
    Open("Home");
    Player::Data->TutorialPhase = Shared::Objects::TutorialPhase::FinishUnitStory;
    Open("TutorialMission");
    Tap(Labelled("聽一捲卡帶"));
    Settle();
    EXPECT_FALSE(Named("description"));
    Tap(Labelled("推第一格"));
    Settle();
    EXPECT_TRUE(Labelled("前往"));
    EXPECT_FALSE(Labelled("關閉"));
}

TEST_F(MissionScreensTest, TheTutorialContinuesAfterARestart)
{
    Open("TutorialMission");
    Player::Data->TutorialPhase = Shared::Objects::TutorialPhase::FinishGacha;
    MissionReceiveResponse response;
    response.Groups[1].Panels = {{11, {AchieveState::Completed}}};
    Play(response).Forget();
    StepUntil([] { return Player::Data->TutorialPhase == Shared::Objects::TutorialPhase::FinishBeginning; });
}

TEST_F(MissionScreensTest, TilesWithoutOpenMissionsCannotBeOpened)
{
    Open("Home");
    EditTable<MissionGroupMaster>([](auto& groups) {
        for (MissionGroupMaster& group : groups)
            group.EndDate = Date(2001, 1, 1);
    });
    Open("MissionTop");
    EXPECT_THAT(TextsOf("tutorial"), Contains("-"));
    EXPECT_THAT(TextsOf("timeLimited"), Contains("期間外"));
    Tap(Named("tutorial"));
    Tap(Named("timeLimited"));
    Settle();
    EXPECT_EQ(SceneManager::CurrentSceneName(), "MissionTop");
}

TEST_F(MissionScreensTest, AMissionsLinkSelectsTheSongThatItRequires)
{
    const auto jumpOf = [](IMissionDetail detail) { return IMissionDetailExtensions::GetJumpCommand(detail, {}); };
    const MissionDetailMaster songless{.ConditionId = 1040001, .ConditionValues = {3}, .CommandMasterPrimaryKey = 2};
    EXPECT_EQ(jumpOf(MissionDetailMaster::Get(4401)), "scene:SingleMusicSelect,120001,4");
    EXPECT_EQ(jumpOf(&songless), "scene:SingleMusicSelect");
    EXPECT_EQ(jumpOf(AchievementMaster::Get(1004)), "scene:SingleMusicSelect,120001,3");
    EXPECT_EQ(jumpOf(MissionDetailMaster::Get(1101)), "scene:LiveModeSelect");
}

// The screen of the chart missions tells the player that lives with assists do not count. The home screen shows these
// missions without telling this, so their descriptions must say it too. Only missions for a Full Combo need not say it.
TEST_F(MissionScreensTest, ChartMissionsSayThatAssistedLivesDoNotCount)
{
    for (const MissionDetailMaster* mission : MissionDetailMaster::GetList())
        if (mission->Panel()->Group()->Category == MissionCategory::Chart
            && !mission->Description.contains("Full Combo"))
            EXPECT_THAT(mission->Description, HasSubstr("不用助手"));
}

TEST_F(MissionScreensTest, AMissionAboutSettingsOpensTheSettings)
{
    Open("TutorialMission");
    Press("安頓");
    Tap(Labelled("調到順手"));
    Settle();
    Press("設定");
    AwaitText("音符速度");
}

TEST_F(MissionScreensTest, CompletingAMissionInAPopupUpdatesThePageOfMissions)
{
    EditTable<CommandMaster>([](auto& commands) { commands.at(6).Command = "popup:HelpPopup"; });
    Open("TutorialMission");
    Tap(Labelled("認識鄰居"));
    Settle();
    ReadStory();
    StepUntil([] { return Named("completed") && !SceneManager::IsLoading(); });
    EXPECT_FALSE(Named("description"));
}

TEST_F(MissionScreensTest, CompletedAchievementsPayWhenTheirScreenOpens)
{
    ChangePlayer("veteran 1");
    Open("AchievementMission");
    AwaitText("成就達成");
    EXPECT_THAT(TextsOf("achieved"), Contains("CLEAR"));
    Press("關閉");
    ExpectServerAgrees();

    LeaveAndComeBack();
    EXPECT_FALSE(Shows("成就達成"));
    Tap(Labelled("點唱機怕你"));
    Settle();
    EXPECT_EQ(TextOf("description"), "在點唱機活動抽中 3 次大獎。");
}

TEST_F(MissionScreensTest, AnUnknownAchievementDoesNotHideTheOthers)
{
    ChangePlayer("veteran 1");
    EditTable<AchievementMaster>([](auto& achievements) { achievements.pop_back(); });
    Open("AchievementMission");
    AwaitText("成就達成");
}

TEST_F(MissionScreensTest, AnUnknownMissionDoesNotHideTheOthers)
{
    ReadStory(); // completes the mission that the next lines remove from the tables
    EditTable<MissionDetailMaster>([](auto& missions) {
        std::erase_if(missions, [](const MissionDetailMaster& mission) { return mission.Title == "認識鄰居"; });
    });
    Open("TutorialMission");
    EXPECT_THAT(TextsOf("missions"), Contains("今晚誰在台上")) << "the mission below the unknown one must be shown";
}

TEST_F(MissionScreensTest, AnEventAchievementLinksOnlyToARunningEvent)
{
    constexpr int Slot = 4, Poker = 5;
    const IMissionDetail jackpots = AchievementMaster::Get(2401);
    for (const auto& [event, command] : {std::pair(Poker, ""), {Slot, "scene:EventTop"}}) {
        DateTimeHelper::SetServerTime(EventMaster::Get(event)->StartDate.AddHours(30));
        EXPECT_EQ(IMissionDetailExtensions::GetJumpCommand(jackpots, {}), command);
    }
}

} // namespace
