#include "core/Files.h"
#include "core/Places.h"
#include "core/Preferences.h"
#include "core/ServiceSettings.h"
#include "core/testing/LogCapture.h"
#include "engine/services/standins/AddressOpenerStandIn.h"
#include "engine/services/standins/ClipboardStandIn.h"
#include "engine/services/standins/DeviceStandIn.h"
#include "engine/services/standins/NotificationSchedulerStandIn.h"
#include "engine/services/standins/PushMessagesStandIn.h"
#include "engine/services/standins/SilentStandIns.h"
#include "engine/services/standins/ToastStandIn.h"
#include "engine/testing/EngineTest.h"

#include <thread>

namespace Engine {
namespace {

using namespace std::string_view_literals;
using testing::ElementsAre;
using testing::IsEmpty;

class StandInsTest : public EngineTest {};

TEST_F(StandInsTest, OnlyWebPagesAndAllowedSchemesAreOpened)
{
    for (const char* address :
         {"https://me:secret@Example.com:8443/help?token=secret#top", "HTTP://[::1]/", "market://details?id=1"})
        EXPECT_TRUE(AddressOpener::Get().Open(address)) << address;
    EXPECT_THAT(AddressOpenerStandIn::Instance().TakeRequests(),
                ElementsAre("Open https://example.com/help", "Open http://[::1]/", "Open market://details"));

    for (const std::string_view address :
         {""sv, "--help"sv, "-https://a"sv, " https://a"sv, "/etc/secret"sv, "file:///secret"sv,
          "javascript:secret()"sv, "https:secret"sv, "https://a\nsecret"sv, "https://a\0secret"sv}) {
        EXPECT_FALSE(AddressOpener::Get().Open(address)) << address;
        EXPECT_THAT(TakeErrors(), ElementsAre(testing::Not(testing::HasSubstr("secret"))));
    }
}

TEST(AddressOpener, PassesTheAddressToTheCommandAsOneArgument)
{
    const TemporaryFolder folder;
    const std::filesystem::path command = folder.Path() / "browser";
    WriteTextFile(command, "#!/bin/sh\nprintf '%s|' \"$@\" >\"$0.new\" && mv \"$0.new\" \"$0.got\"\n");
    std::filesystem::permissions(command, std::filesystem::perms::owner_all);
    ServiceSettings::Instance().AddressCommand = command;

    ASSERT_TRUE(AddressOpener::Get().Open("https://a/b c;$(echo)&d='e'"));
    for (int tries = 0; tries < 2000 && !FileExists(folder.Path() / "browser.got"); ++tries)
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
    EXPECT_EQ(ReadTextFile(folder.Path() / "browser.got"), "https://a/b c;$(echo)&d='e'|");

    const LogCapture log;
    ServiceSettings::Instance().AddressCommand = folder.Path() / "missing";
    EXPECT_FALSE(AddressOpener::Get().Open("https://a"));
    EXPECT_EQ(log.Lines().size(), 1u);
}

TEST(AddressOpener, AnAddressAtAnExampleDomainIsNeitherOpenedNorCopied)
{
    const LogCapture log;
    ServiceSettings::Instance().AddressCommand = "/missing";
    EXPECT_FALSE(AddressOpener::Get().Open("https://member.example/?token=secret"));
    EXPECT_THAT(log.Lines(), IsEmpty());
    EXPECT_THAT(ClipboardStandIn::Instance().Requests(), IsEmpty());
}

TEST_F(StandInsTest, TheDeviceIdSurvivesDeletingTheGamesData)
{
    const std::string id = Device::Get().Id();
    EXPECT_NE(Device::Get().AdvertisingId(), id);
    Preferences::DeleteAll();
    std::filesystem::remove_all(Places::Persistent());
    EXPECT_EQ(DeviceStandIn().Id(), id);

    Places::SetDataFolder(Places::Temporary() / "other");
    EXPECT_NE(Device::Get().Id(), id);
}

TEST_F(StandInsTest, TheRequestLogOmitsTheClipboardsText)
{
    Clipboard::Get().SetText("密碼: secret");
    EXPECT_EQ(Clipboard::Get().Text(), "密碼: secret");
    EXPECT_THAT(ClipboardStandIn::Instance().Requests(), ElementsAre("SetText", "Text"));
}

TEST_F(StandInsTest, PushMessagesArriveInOrderOnceTheServiceIsStarted)
{
    auto& push = PushMessagesStandIn::Instance();
    std::vector<std::string> received;
    push.OnReceived.Add(Owner::Program(),
                        [&](const PushMessage& message) { received.push_back(message.Title + message.Body); });
    push.Deliver("too", "early");
    EXPECT_EQ(push.SubscriptionId(), "");

    push.Start("application");
    push.Deliver("a", "1");
    push.Deliver("b", "2");
    EXPECT_THAT(received, IsEmpty());
    Step();
    EXPECT_THAT(received, ElementsAre("a1", "b2"));
    EXPECT_EQ(push.SubscriptionId().size(), 36u);
}

TEST_F(StandInsTest, ANotificationAppearsAfterItsDelay)
{
    NotificationScheduler& scheduler = NotificationScheduler::Get();
    scheduler.Schedule(0, {.Title = "replaced"}, 1);
    scheduler.Schedule(0, {.Title = "電力", .Text = "全回復"}, 2);
    scheduler.Schedule(1, {.Title = "cancelled"}, 1);
    scheduler.Cancel(1);
    Clock::SetScale(0);

    Step(119);
    EXPECT_EQ(scheduler.StatusOf(0), NotificationStatus::Scheduled);
    Step(10);
    EXPECT_EQ(scheduler.StatusOf(0), NotificationStatus::Delivered);
    EXPECT_THAT(ToastStandIn::Instance().Requests(), ElementsAre("Show 電力　全回復"));

    scheduler.CancelAll();
    EXPECT_EQ(scheduler.StatusOf(0), NotificationStatus::Unknown);
}

TEST_F(StandInsTest, AnalyticsAndSocialNetworkAreReadySomeFramesAfterTheirStart)
{
    const Task<bool> analytics = Analytics::Get().StartAsync();
    const Task<> social = SocialNetwork::Get().InitializeAsync();
    Step();
    EXPECT_TRUE(analytics.IsRunning());
    EXPECT_FALSE(SocialNetwork::Get().IsInitialized());

    EXPECT_TRUE(Await(analytics));
    EXPECT_TRUE(SocialNetwork::Get().IsInitialized());
    EXPECT_NE(Await(Analytics::Get().OnMessagingToken.Next(Owner::Program())), "");

    Analytics::Get().LogEvent("purchase", {{"currency", "TWD"}, {"price", 33.5}});
    EXPECT_THAT(AnalyticsStandIn::Instance().Requests(),
                ElementsAre("Start", "LogEvent purchase currency=TWD price=33.5"));
}

TEST_F(StandInsTest, TheNativeSignInIsNotSupported)
{
    EXPECT_THROW(Await(NativeSignIn::Get().SignInAsync("nonce")), SignInError);
}

} // namespace
} // namespace Engine
