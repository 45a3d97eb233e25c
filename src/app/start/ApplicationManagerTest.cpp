#include "app/start/ApplicationManager.h"

#include "app/start/GlobalInitializer.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/app/Application.h"
#include "engine/app/Screen.h"
#include "engine/audio/Audio.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/WidgetTest.h"
#include "framework/appbase/Option.h"

namespace {

class ApplicationManagerTest : public WidgetTest {
protected:
    static void SetFocus(bool hasFocus)
    {
        Application::ReportFocus(hasFocus);
        StepSeconds(0.2f);
    }
};

TEST_F(ApplicationManagerTest, AScreenWiderThan2380PixelsGetsSideBands)
{
    Instantiate(Layouts::Load("GlobalObjects"));
    const Ref<Rect> interface = Show("<Node/>")->GetRect();
    for (const auto& [width, hasBelt] : {std::pair(1920, false), {2380, false}, {3440, true}, {2380, false}}) {
        Screen::SetSize(width, 1080);
        Step();
        ASSERT_EQ(static_cast<bool>(Named("blackBelt")), hasBelt) << width;
        if (!hasBelt)
            continue;
        const auto bands = Named("blackBelt")->FindAll<Image>();
        EXPECT_NEAR(bands[0]->GetRect()->WorldBounds().Right(), 530, 0.01f);
        EXPECT_NEAR(bands[1]->GetRect()->WorldBounds().Left(), 2910, 0.01f);
        EXPECT_NEAR(interface->WorldBounds().Left(), 530, 0.01f);
        EXPECT_NEAR(interface->WorldBounds().Right(), 2910, 0.01f);
    }
}

TEST_F(ApplicationManagerTest, TheFirstSoundAlreadyPlaysAtThePlayersVolume)
{
    Option::Current().Volumes[1] = 0.25f;
    GlobalInitializer::Initialize();
    SetFocus(false);
    EXPECT_FALSE(Audio::IsStarted());

    SoundPlayer::SE();
    EXPECT_EQ(Audio::CategoryVolume(1), 0.25f);
    Audio::SetCategoryVolume(1, 1);
    ApplicationManager::InitializeCri();
    EXPECT_EQ(Audio::CategoryVolume(1), 1);
}

TEST_F(ApplicationManagerTest, TheClockPausesInTheBackgroundExceptDuringALive)
{
    GlobalInitializer::Initialize();
    TestSounds::InstallSheet("bgm/x", {{.LengthMs = -1}});
    SoundPlayer::BGM().Play("bgm/x", 0);

    SetFocus(false);
    EXPECT_EQ(TestSounds::OutputLevel(), 0);
    EXPECT_EQ(Clock::Scale(), 0);
    SetFocus(true);
    EXPECT_GT(TestSounds::OutputLevel(), 0);
    EXPECT_EQ(Clock::Scale(), 1);

    LoadedScene::New("LiveMain");
    SetFocus(false);
    EXPECT_EQ(TestSounds::OutputLevel(), 0);
    EXPECT_EQ(Clock::Scale(), 1);
}

} // namespace
