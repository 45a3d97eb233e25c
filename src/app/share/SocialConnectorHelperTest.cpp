#include "app/share/SocialConnectorHelper.h"

#include "app/links/DeepLinkManager.h"
#include "app/share/ScreenShotUtility.h"
#include "assets/testing/LocalResources.h"
#include "core/Files.h"
#include "core/Places.h"
#include "engine/app/Screen.h"
#include "engine/graphics/files/Png.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Clipboard.h"
#include "engine/services/standins/SharePanel.h"
#include "engine/services/standins/ShareSheetStandIn.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/Option.h"
#include "net/ApiClient.h"
#include "net/testing/LoggedInTest.h"
#include "shared/Config.h"
#include "shared/api/IUserService.h"
#include "ui/screen/ScreenTapEffectController.h"

namespace {

using testing::Each;
using testing::HasSubstr;
using testing::IsEmpty;
using enum CommonTextType;

class SocialConnectorHelperTest : public LoggedInTest {
protected:
    static std::string SharedText(CommonTextType text, std::string query, std::vector<std::string> args = {})
    {
        Await(SocialConnectorHelper::ShareWithScreenshotAsync(text, query, Places::Persistent() / "room.png", args));
        FindFirst<SharePanel>()->GetNode()->FindAll<Button>().back()->Click();
        return Clipboard::Get().Text();
    }
};

TEST_F(SocialConnectorHelperTest, SharedTextContainsThePlayersIdUnlessHidden)
{
    std::string& store = Orvel::Config::Instance().StorePageURL;
    const std::string idLine = "\n👤" + *Player::Data->Profile->PlayerId + "\n";
    WriteFile(Places::Persistent() / "room.png", LocalResources::Png(4, 2));
    store = "https://s.example/yeli";
    EXPECT_THAT(SharedText(ShareLiveResult, "", {"通關[EASY]水退了"}),
                HasSubstr("通關[EASY]水退了！\n" + store + idLine));
    EXPECT_THAT(SharedText(ShareProfile, "p=abc"), HasSubstr(store + "?p=abc" + idLine));

    store += "?id=1";
    Await(ApiClient::Create<Shared::Services::IUserService>().SetProfileConfigsAsync({ProfileAccessType::PlayerId}));
    const std::string room = DeepLinkManager::CreateQueryString(DeepLinkManager::DeepLinkTarget::PrivateRoom, "K");
    EXPECT_THAT(SharedText(SharePrivateRoom, "K", {"晚風", "來玩", "自由房"}),
                HasSubstr("自由房\n" + store + "&" + room + "\n私人房間ID:K\n\n#"));
    EXPECT_FALSE(exists(Places::Persistent() / "screenshot.png"));
}

TEST_F(SocialConnectorHelperTest, TheQualitySettingDoesNotChangeAScreenshotsSize)
{
    _server.Command("fail GetProfileConfigsAsync 124");
    EXPECT_THROW(Await(SocialConnectorHelper::ShareWithScreenshotAsync(ShareProfile, "", {})), RpcError);
    EXPECT_THAT(ShareSheetStandIn::Instance().Requests(), IsEmpty());

    Option::Current().OutGameResolutionIndex = 3;
    Option::Current().ApplyOutGameDisplaySetting();
    for (const auto& [screen, picture] : {std::pair(4096, 2048), {1280, 1280}}) {
        Screen::SetSize(screen, 1080);
        Await(SocialConnectorHelper::ShareWithScreenshotAsync(ShareProfile, "", {}));
        EXPECT_EQ(MeasurePng(*ReadFile(Places::Persistent() / "screenshot.png"))->width, picture);
        EXPECT_EQ(Screen::RenderScale(), 0.4f);
    }
    EXPECT_THAT(ShareSheetStandIn::Instance().Requests(), Each("Share screenshot.png"));
}

class ScreenShotUtilityTest : public EngineTest {};

TEST_F(ScreenShotUtilityTest, AFailedScreenshotRestoresTheScreenSettings)
{
    Screen::SetSize(4096, 256);
    const auto capture = ScreenShotUtility::CaptureAsync();
    EXPECT_TRUE(ScreenTapEffectController::Disabled);
    create_directories(Places::Persistent() / "screenshot.png" / "in the way");

    EXPECT_THROW(Await(capture), std::exception);
    EXPECT_FALSE(ScreenTapEffectController::Disabled);
    EXPECT_EQ(Screen::RenderScale(), 1);
}

} // namespace
