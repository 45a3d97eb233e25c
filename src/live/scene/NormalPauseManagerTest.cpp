#include "app/notifications/RemoteNotificationManager.h"
#include "debug/robot/Robot.h"
#include "engine/app/Application.h"
#include "engine/services/standins/PushMessagesStandIn.h"
#include "framework/appbase/Option.h"
#include "live/modes/SingleLivePresenter.h"
#include "live/modes/TrainingLivePresenter.h"
#include "live/sound/SoundManager.h"
#include "live/testing/LiveTest.h"

namespace {

class NormalPauseManagerTest : public LiveTest {
protected:
    void Pause()
    {
        Press("pause");
        StepUntil([] { return Shows("暫停中"); });
    }

    void AwaitPlayingOn()
    {
        StepUntil([this] { return !Shows("暫停中") && !_music->IsPaused() && !_music->IsRewinding(); });
        EXPECT_EQ(Clock::Scale(), 1);
    }
};

TEST_F(NormalPauseManagerTest, APausedLiveResumesOneSecondEarlier)
{
    Start(Prepare({Easy}));
    PlayUntil(2.5f);
    Pause();
    const float paused = _music->Time;
    StepSeconds(5);
    EXPECT_EQ(_music->Time, paused);
    EXPECT_EQ(Clock::Scale(), 0);
    EXPECT_TRUE(Shows("Space"));
    EXPECT_FALSE(Shows("重試"));

    Press("繼續");
    AwaitPlayingOn();
    EXPECT_NEAR(_music->Time, paused - 1, 0.1f);
}

// The buttons of the menu appear where the player has been tapping notes.
TEST_F(NormalPauseManagerTest, TapsRightAfterPausingPressNothingInTheMenu)
{
    const auto info = Prepare({Easy});
    info->IsTraining = true;
    Start(info);
    PlayUntil(2.5f);
    Tap(Named("pause"));
    for (int taps = 0; taps < 5; ++taps) {
        if (const Ref<Node> leave = Labelled("結束"))
            Tap(leave);
        StepSeconds(0.1f);
    }
    StepSeconds(1);
    EXPECT_TRUE(Shows("暫停中"));
}

TEST_F(NormalPauseManagerTest, ChangedSettingsAreSavedOnlyWhenConfirmed)
{
    Start(Prepare({Easy}));
    PlayUntil(2.5f);
    Pause();
    PressAll({"settings", "分離"});
    Step(2);
    EXPECT_EQ(Option::Current().EvaluationType, EvaluationType::Separated);
    EXPECT_EQ(Option::Load().EvaluationType, EvaluationType::Unified);

    Press("確認");
    Step(30);
    EXPECT_FALSE(Shows("判定模式") || Shows("暫停中"));
    EXPECT_TRUE(Shows("點一下，回到設定"));
    TapAt({10, 10});
    PressAll({"決定", "繼續"});
    AwaitPlayingOn();
    EXPECT_EQ(Option::Load().EvaluationType, EvaluationType::Separated);
}

TEST_F(NormalPauseManagerTest, LosingTheFocusDuringTheRewindPausesTheLive)
{
    Start(Prepare({Easy}));
    PlayUntil(2.5f);
    Pause();
    Press("繼續");
    StepUntil([this] { return _music->IsRewinding(); });
    Application::ReportFocus(false);
    StepSeconds(3);
    EXPECT_TRUE(_music->IsPaused());
    EXPECT_LT(_music->Time, 1.7f);

    Application::ReportFocus(true);
    Press("繼續");
    AwaitPlayingOn();
}

TEST_F(NormalPauseManagerTest, ARehearsalCanBeRestartedWithTheLivePass)
{
    ChangePlayer("subscribe 1 99");
    const auto info = Prepare({Easy});
    info->IsRehearsal = true;
    info->VoltageUseCount = 0;
    const Robot robot({});
    Start(info);
    PlayUntil(12);
    const auto firstTry = _model->ToScoreData();
    EXPECT_GT(firstTry.MaxCombo, 0);

    Pause();
    Press("重試");
    Press("OK");
    AwaitPlayingOn();
    EXPECT_EQ(_model->Score(), 0);
    PlayUntil(12);
    EXPECT_EQ(_model->ToScoreData(), firstTry);
}

TEST_F(NormalPauseManagerTest, RetiringAsksForConfirmationAndReportsNoResult)
{
    RemoteNotificationManager::Initialize();
    Start(Prepare({Easy}));
    PushMessagesStandIn::Instance().Deliver("公告", "水退了");
    PressKey(Key::Escape);
    Press("退出");
    Press("取消");
    EXPECT_TRUE(_music->IsPaused());
    EXPECT_FALSE(Shows("水退了"));

    _server.TakeCalls();
    Press("退出");
    Press("OK");
    AwaitScreen("Home");
    EXPECT_EQ(Clock::Scale(), 1);
    EXPECT_THAT(_server.TakeCalls(), testing::Not(testing::Contains("ILiveService/FinishAsync")));
    AwaitText("水退了"); // the message was held back until the end of the live
}

TEST_F(NormalPauseManagerTest, DestroyingAPausedLiveLetsTimeRunAgain)
{
    Start(Prepare({Easy}));
    Pause();
    Destroy(_music->GetNode()->Parent());
    EXPECT_EQ(Clock::Scale(), 1);
}

TEST_F(NormalPauseManagerTest, TimeRunsAgainIfTheServerRefusesTheLive)
{
    const auto info = Prepare({Easy});
    info->IsTraining = true;
    Open("Home");
    _server.Command("fail StartTrainingLiveAsync 108");
    SceneManager::LoadSceneAsync<TrainingLivePresenter>([info](Ref<TrainingLivePresenter> screen) {
        Clock::SetScale(0);
        return screen->InitializeAsync(info);
    }).Forget();
    Acknowledge("目前無法使用。");
    EXPECT_EQ(Clock::Scale(), 1);
    ExpectError("108");
}

TEST_F(NormalPauseManagerTest, StartingALiveRestartsTheStoppedGameClock)
{
    const auto info = Prepare({Easy});
    Open("Home");
    Open<SingleLivePresenter>([info](Ref<SingleLivePresenter> screen) {
        Clock::SetScale(0);
        return screen->InitializeAsync(info);
    });
    EXPECT_EQ(Clock::Scale(), 1);
}

} // namespace
