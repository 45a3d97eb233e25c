#include "app/notifications/LocalNotificationManager.h"
#include "app/notifications/LocalNotificationSaveData.h"
#include "app/notifications/PushNotificationModule.h"
#include "app/notifications/RemoteNotificationManager.h"
#include "engine/app/Application.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/services/standins/NotificationSchedulerStandIn.h"
#include "engine/services/standins/PushMessagesStandIn.h"
#include "framework/popup/testing/PopupTest.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

namespace {

class PushBannerTest : public PopupTest {
protected:
    PushBannerTest()
    {
        // The game initializes the manager at every login. Only the first call may have an effect.
        RemoteNotificationManager::Initialize();
        RemoteNotificationManager::Initialize();
    }

    static void Deliver(std::string title, std::string body)
    {
        PushMessagesStandIn::Instance().Deliver(std::move(title), std::move(body));
    }

    static float SecondsUntilGone()
    {
        const double start = Clock::Time();
        StepUntil([] { return !FindFirst<PushNotificationModule>(); });
        return static_cast<float>(Clock::Time() - start);
    }
};

TEST_F(PushBannerTest, MessagesReceivedDuringALiveAreShownAfterwards)
{
    RemoteNotificationManager::StopDisplayNotification();
    for (const char* body : {"一", "二", "三"})
        Deliver("公告", body);
    StepSeconds(1);
    EXPECT_FALSE(FindFirst<PushNotificationModule>());

    RemoteNotificationManager::ResumeDisplayNotification();
    StepUntil([] { return Shows("一"); });
    const auto module = FindFirst<PushNotificationModule>();
    StepUntil([] { return !Shows("一"); });
    EXPECT_TRUE(Shows("二"));
    EXPECT_TRUE(module);

    RemoteNotificationManager::StopDisplayNotification();
    EXPECT_NEAR(SecondsUntilGone(), 3.5f, 0.2f);
    RemoteNotificationManager::ResumeDisplayNotification();
    StepUntil([] { return Shows("三"); });
    EXPECT_NEAR(SecondsUntilGone(), 3.5f, 0.2f);
}

TEST_F(PushBannerTest, ALongMessageScrollsOnceUnlessTapped)
{
    const std::string body = "水退了。各位里民請扶好扶手，慢慢走下九十九階，今晚九號變電所有演出。";
    Deliver("", body);
    StepSeconds(0.5f);
    EXPECT_GT(SecondsUntilGone(), 9);

    Deliver("", body);
    StepSeconds(2);
    Press("pushBanner");
    EXPECT_LT(SecondsUntilGone(), 0.4f);
}

TEST_F(PushBannerTest, CharactersMissingFromTheFontAreLeftOut)
{
    Deliver("🎉🎉", "來🎧<size=200>了");
    StepSeconds(0.5f);
    EXPECT_FALSE(Named("pushTitle"));
    EXPECT_TRUE(Shows("來<size=200>了"));
}

TEST_F(PushBannerTest, TheNextMessagesAppearEvenIfABannerIsDestroyed)
{
    Deliver("", "一");
    Deliver("", "二");
    StepSeconds(1);
    Destroy(FindFirst<PushNotificationModule>());
    Deliver("", "三");
    StepUntil([] { return Shows("二"); });
    StepUntil([] { return Shows("三"); });
}

class LocalNotificationTest : public EngineTest {
protected:
    LocalNotificationTest() { Make<LocalNotificationManager>(); }

    // Sends the game to the background and back. Returns the notification that was scheduled in between, or an empty
    // text if there was none.
    static std::string GoAwayAndReturn()
    {
        auto& scheduler = NotificationSchedulerStandIn::Instance();
        scheduler.TakeRequests();
        Application::ReportPaused(true);
        Step();
        const std::vector<std::string> requests = scheduler.TakeRequests();
        Application::ReportPaused(false);
        Step();
        EXPECT_EQ(scheduler.StatusOf(0), NotificationStatus::Unknown);
        return requests.empty() ? "" : requests.back();
    }

    // Sets the clock to one hour before `time`, and the player's stamina so that it is full at `time`.
    static void FillAt(Date time)
    {
        SampleWorld::StopClock(time.AddSeconds(-3600));
        Player::Data->Voltage = {time.AddSeconds(-3600), 9};
    }
};

TEST_F(LocalNotificationTest, FullStaminaIsAnnouncedUnlessThePlayerDisablesIt)
{
    EXPECT_EQ(GoAwayAndReturn(), "");
    SampleWorld::StartPlayer();
    Player::Data->Voltage.LastModifiedValue = 10;
    EXPECT_EQ(GoAwayAndReturn(), "");

    const std::string scheduled = "Schedule 0 in 3600 s: 電池充飽了";
    FillAt(Date(2031, 5, 1, 3));
    EXPECT_EQ(GoAwayAndReturn(), scheduled);

    LocalNotificationSaveData settings;
    settings.MidnightDisabled = true;
    settings.Save();
    EXPECT_EQ(GoAwayAndReturn(), "");
    FillAt(Date(2031, 5, 1, 6));
    EXPECT_EQ(GoAwayAndReturn(), scheduled);

    settings.DisabledKinds = {LocalNotificationKind::VoltageMax};
    settings.Save();
    EXPECT_EQ(GoAwayAndReturn(), "");
}

} // namespace
