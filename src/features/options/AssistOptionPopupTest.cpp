#include "features/options/AssistOptionPopup.h"

#include "app/links/CustomHrefCommand.h"
#include "assets/sound/testing/HeardSounds.h"
#include "features/options/AssistOption.h"
#include "features/options/testing/SettingsTest.h"

namespace {

using AssistOptionPopupTest = SettingsTest;
using testing::ElementsAre;

TEST_F(AssistOptionPopupTest, ChangesAreSavedOnlyWhenThePlayerAppliesThem)
{
    const auto canPress = [](const char* preset) { return Named(preset)->Get<Button>()->Interactable(); };
    HeardSounds sounds;
    OpenSettings<AssistOptionPopup>();
    EXPECT_FALSE(canPress("preset0"));
    sounds.Take();

    Press("只管點擊");
    Step(2);
    EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::OK));
    EXPECT_TRUE(ControlOf("scratch", "switch")->Get<Toggle>()->IsOn());
    EXPECT_TRUE(canPress("preset0"));
    EXPECT_FALSE(canPress("preset2"));

    Use("scratch", "switch");
    Press("ON");
    Step(2);
    EXPECT_FALSE(canPress("preset1"));
    CloseBy("完成");
    EXPECT_EQ(AssistOption::Load().StatusCode(), 2);

    OpenSettings<AssistOptionPopup>();
    Use("tap", "switch");
    EXPECT_EQ(AssistOption::Current().StatusCode(), 10);
    CloseBy("取消");
    EXPECT_EQ(AssistOption::Current().StatusCode(), 2);

    Open("Home");
    OpenSettings<AssistOptionPopup>();
    Use("tap", "switch");
    CustomHrefCommand::Execute("scene:DiamondShop");
    AwaitScreen("DiamondShop");
    EXPECT_EQ(AssistOption::Current().StatusCode(), 2) << "a link that leads away must not save the changed switch";
}

} // namespace
