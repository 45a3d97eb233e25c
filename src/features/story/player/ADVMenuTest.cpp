#include "engine/app/Frame.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "features/story/player/ADVMessageManagerQZV.h"
#include "features/story/player/ADVMessageWindowAnimation.h"
#include "framework/adv/ADVUserConfigSaveData.h"
#include "framework/adv/testing/ScenarioTest.h"
#include "framework/appbase/AndroidBackKey.h"

namespace Orvel::ADV {
namespace {

class ADVMenuTest : public ScenarioTest {
protected:
    ADVMenuTest() { Node::New("backKey")->Add<AndroidBackKey>(); }

    static float WindowAlpha()
    {
        return Get<ADVMessageManager>()->TargetWindow()->GetNode()->Get<CanvasGroup>()->Alpha();
    }
};

TEST_F(ADVMenuTest, ATextWindowIsStillSmallInItsFirstFrame)
{
    std::optional<float> firstScale;
    const Subscription look = Frame::Hook(FrameStep::Draw, Owner::Program(), [&] {
        if (const auto window = FindFirst<ADVMessageWindowAnimation>(); window && !firstScale)
            firstScale = window->GetRect()->Scale().x;
    });
    const Task<> play = PlayLines("［待：0.1］\n［ウインドウ作成：x］\n一");
    StepSeconds(0.5f);
    look.End();
    EXPECT_LT(firstScale.value(), 0.5f);
}

TEST_F(ADVMenuTest, AutoModeTurnsThePagesAndIsRemembered)
{
    const Task<> first = PlayLines("一\n\n二");
    Press("menuArrow");
    Press("autoOff");
    StepSeconds(0.5f);
    EXPECT_TRUE(Shows("AUTO"));
    Await(first);

    const Task<> second = PlayLines("三");
    Await(second);
    EXPECT_TRUE(ADVUserConfigSaveData::Load().UserConfig.Auto);
}

TEST_F(ADVMenuTest, AutoModeWaitsWhileTheTextIsHiddenOrTheBacklogIsOpen)
{
    ADVUserConfigSaveData settings;
    settings.UserConfig.Auto = true;
    settings.Save();
    for (const auto& [hide, show] : {std::pair("hideUI", "showUI"), {"backlog", "closeBacklog"}}) {
        const Task<> play = PlayLines("一\n\n二");
        Press("menuArrow");
        Press(hide);
        StepSeconds(10);
        Press(show);
        StepSeconds(1.5f); // too short for auto mode to turn the page, because its wait has begun again
        EXPECT_TRUE(Shows("一") && !Shows("二")) << hide;
        Await(play);
    }
}

TEST_F(ADVMenuTest, ATapAnywhereBringsTheHiddenInterfaceBack)
{
    const Task<> play = PlayLines("一\n\n二");
    Press("menuArrow");
    Press("hideUI");
    StepSeconds(0.5f);
    EXPECT_EQ(WindowAlpha(), 0);

    // Taps where the hidden menu has its first button. The tap must show the menu again, and not press the button.
    Tap(Named("skip"));
    StepSeconds(0.5f);
    EXPECT_EQ(WindowAlpha(), 1);
    EXPECT_TRUE(play.IsRunning() && Shows("一"));
}

TEST_F(ADVMenuTest, ATextWindowReappearsEvenIfAnotherSpokeWhileItWasHidden)
{
    const Task<> play =
        PlayLines("［ウインドウ作成：x］\n一\n\n［待：2］\n［再生ウインドウ：x］\n二\n\n［再生ウインドウ：w］\n三");
    Press("menuArrow");
    Press("autoOff");
    StepSeconds(0.5f);
    TapPage();
    Press("menuArrow");
    Press("hideUI");
    StepUntil([] { return Shows("二"); });
    Tap(Named("skip"));
    StepUntil([] { return Shows("三"); });
    EXPECT_EQ(WindowAlpha(), 1);
}

TEST_F(ADVMenuTest, TheSpaceBarTurnsThePage)
{
    const Task<> play = PlayLines("一\n\n二");
    StepSeconds(0.5f);
    PressKey(Key::Space);
    StepSeconds(0.5f);
    EXPECT_TRUE(play.IsRunning() && Shows("二"));
    PressKey(Key::Space);
    Await(play);
}

TEST_F(ADVMenuTest, TheEnterKeyTurnsPagesAndSelectsAnswers)
{
    const Task<> play = PlayLines("一\n\n［@SetSelect：］\n［@Selection：公園］\n［@Selection：回家］\n［@End：］");
    StepSeconds(0.5f);
    PressKey(Key::Tab);
    PressKey(Key::Enter);
    StepUntil([] { return Shows("回家"); });
    StepSeconds(0.5f);
    PressKey(Key::Enter);
    EXPECT_TRUE(play.IsRunning() && Shows("公園"));
    PressKey(Key::Enter);
    Await(play);
}

TEST_F(ADVMenuTest, ADoubleTapThatTurnsThePageDoesNotPickAnAnswer)
{
    Instantiate(Layouts::Load("DefaultInputBlocker"));
    const std::string answers = "［@SetSelect：］\n［@Selection：公園］\n［@Selection：回家］\n［@End：］";
    const Task<> play = PlayLines("一\n\n" + answers);
    StepSeconds(0.5f);
    TapPage();
    StepUntil([] { return Shows("回家"); });
    StepSeconds(0.15f);
    Tap(Labelled("回家"));
    StepSeconds(0.5f);
    EXPECT_TRUE(Shows("公園"));
    Press("公園");
    Await(play);
}

TEST_F(ADVMenuTest, TheBackKeyClosesTheBacklogOrOpensTheMenu)
{
    const Task<> play = PlayLines("一\n\n二");
    PressKey(Key::Escape);
    StepSeconds(0.5f);
    Press("backlog");
    StepSeconds(0.5f);
    EXPECT_TRUE(Named("closeBacklog"));
    PressKey(Key::Escape);
    StepSeconds(0.5f);
    EXPECT_FALSE(Named("closeBacklog"));
}

} // namespace
} // namespace Orvel::ADV
