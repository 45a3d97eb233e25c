#include "features/options/system/SystemOptionPopup.h"

#include "app/notifications/LocalNotificationSaveData.h"
#include "engine/app/Screen.h"
#include "features/options/testing/SettingsTest.h"
#include "framework/appbase/Option.h"
#include "net/ApiClient.h"
#include "shared/api/IUserService.h"

namespace {

using SystemOptionPopupTest = SettingsTest;
using Shared::Services::IUserService;
using testing::ElementsAre;

TEST_F(SystemOptionPopupTest, DisplaySettingsApplyAtOnceAndRevertOnCancel)
{
    OpenSettings<SystemOptionPopup>();
    PressAll({"30", "中"});
    EXPECT_EQ(Clock::TargetRate(), 30);
    EXPECT_EQ(Screen::RenderScale(), 0.6f);
    CloseBy("取消");
    EXPECT_EQ(Clock::TargetRate(), 60);
    EXPECT_EQ(Screen::RenderScale(), 1);

    OpenSettings<SystemOptionPopup>();
    PressAll({"30", "直播"});
    Use("fairUse", "switch");
    CloseBy("完成");
    EXPECT_EQ(Option::Load().OutGameFrameRateIndex, 1);
    EXPECT_TRUE(Option::Load().IsShowOnlyFairUseMusic);
}

TEST_F(SystemOptionPopupTest, NotificationSettingsAreSavedOnServerAndDevice)
{
    using enum PushNotificationType;
    const auto disabled = [] { return Await(ApiClient::Create<IUserService>().GetPushNotificationConfigAsync()); };
    Await(ApiClient::Create<IUserService>().SetPushNotificationConfigAsync({Midnight, Liked}));

    OpenSettings<SystemOptionPopup>();
    PressAll({"通知", "樂曲收取", "電力全回復"});
    CloseBy("完成");
    EXPECT_THAT(disabled(), ElementsAre(Midnight, Liked, MusicPresent));
    EXPECT_TRUE(LocalNotificationSaveData::Load().MidnightDisabled);
    EXPECT_THAT(LocalNotificationSaveData::Load().DisabledKinds, ElementsAre(LocalNotificationKind::VoltageMax));

    OpenSettings<SystemOptionPopup>();
    PressAll({"通知", "全部開啟"});
    CloseBy("完成");
    EXPECT_THAT(disabled(), ElementsAre(Midnight));
    EXPECT_THAT(LocalNotificationSaveData::Load().DisabledKinds, ElementsAre());

    _server.Command("fail SetPushNotificationConfigAsync 121");
    OpenSettings<SystemOptionPopup>();
    CloseBy("完成");
    Acknowledge("還沒有達成條件。");
    ExpectError("121");
}

TEST_F(SystemOptionPopupTest, ThePopupClosesIfItsSettingsCannotBeLoaded)
{
    _server.Command("fail IUserService/GetPushNotificationConfigAsync 202");
    EXPECT_THROW(OpenSettings<SystemOptionPopup>(), RpcError);
    Settle();
    EXPECT_FALSE(Shows("系統設定"));
}

} // namespace
