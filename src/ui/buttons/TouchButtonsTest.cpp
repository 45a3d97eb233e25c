#include "debug/gallery/testing/ReportingPageTest.h"
#include "engine/app/Application.h"
#include "engine/widgets/KeyFocus.h"
#include "engine/widgets/Toggle.h"
#include "ui/buttons/HoldButton.h"

namespace {

using testing::ElementsAre;
using testing::Pair;

class TouchButtonsTest : public ReportingPageTest {
protected:
    TouchButtonsTest() { Open("TouchButtons"); }

    static float ScaleOf(std::string_view name) { return Named(name)->GetRect()->Scale().x; }
};

TEST_F(TouchButtonsTest, WhileAButtonIsPressedOtherFingersPressNothing)
{
    const Vector2 button = CenterOf(Named("go"));
    const Vector2 toggle = CenterOf(Named("lamp"));
    FingerDown(button);
    for (const Vector2 point : {button, toggle}) {
        FingerDown(point, 1);
        StepSeconds(0.2f);
        EXPECT_EQ(ScaleOf("lamp"), 1);
        FingerUp(point, 1);
    }
    StepSeconds(0.2f);
    EXPECT_EQ(TakeReport(), "");
    EXPECT_FALSE(The<Toggle>("lamp")->IsOn());
    EXPECT_FLOAT_EQ(ScaleOf("go"), 1.1f);

    FingerUp(button);
    EXPECT_EQ(TakeReport(), "go: click");
    TapAt(toggle);
    EXPECT_TRUE(The<Toggle>("lamp")->IsOn());
}

TEST_F(TouchButtonsTest, AThumbRestingAtTheEdgeDoesNotBlockAnotherFinger)
{
    const Vector2 button = CenterOf(Named("go"));
    const Vector2 toggle = CenterOf(Named("lamp"));
    FingerDown({-20, 300});
    FingerDown(button, 1);
    FingerUp(button, 1);
    EXPECT_EQ(TakeReport(), "go: click");

    // Finger 0 has rested at the edge of the screen since the beginning of this test. While finger 1 holds the button,
    // finger 0 is lifted and then touches the toggle. The toggle ignores this touch, because the button is still
    // pressed.
    FingerDown(button, 1);
    FingerUp({-20, 300});
    FingerDown(toggle);
    FingerUp(toggle);
    EXPECT_FALSE(The<Toggle>("lamp")->IsOn());
    FingerUp(button, 1);
    EXPECT_EQ(TakeReport(), "go: click");
}

TEST_F(TouchButtonsTest, APressedButtonGrowsAroundItsCentre)
{
    Clock::SetScale(0); // buttons must also grow while the game is paused
    for (const char* name : {"go", "corner", "turned", "stretched", "boat"}) {
        SCOPED_TRACE(name);
        const Ref<Rect> rect = Named(name)->GetRect();
        const Box resting = rect->WorldBounds();
        const Vector2 pivot = rect->Pivot();

        for (int hurriedTaps = 0; hurriedTaps < 5; ++hurriedTaps)
            TapAt(resting.Center());
        FingerDown(resting.Center());
        Step(10);
        EXPECT_NEAR(rect->WorldBounds().width, resting.width * 1.1f, 0.01f);
        EXPECT_LT(Distance(rect->WorldBounds().Center(), resting.Center()), 0.01f);

        FingerUp(resting.Center());
        Step(10);
        EXPECT_EQ(rect->Pivot(), pivot);
        EXPECT_NEAR(rect->WorldBounds().width, resting.width, 0.01f);
        EXPECT_LT(Distance(rect->WorldBounds().Center(), resting.Center()), 0.01f);
    }
}

TEST_F(TouchButtonsTest, DisabledAndHiddenButtonsAreNotEnlarged)
{
    FingerDown(CenterOf(Named("closed")));
    Step(10);
    EXPECT_EQ(ScaleOf("closed"), 1);
    FingerUp(CenterOf(Named("closed")));

    const Ref<Node> go = Named("go");
    FingerDown(CenterOf(go));
    Step(10);
    go->SetActive(false);
    EXPECT_EQ(go->GetRect()->Scale().x, 1);
}

TEST_F(TouchButtonsTest, AHoldButtonClicksOnlyAfterAShortPress)
{
    const Vector2 item = CenterOf(Named("item"));
    TapAt(item);
    EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::OK));
    EXPECT_EQ(TakeReport(), "item: click");

    FingerDown(item);
    Step(30);
    EXPECT_EQ(TakeReport(), "");
    Step();
    EXPECT_EQ(TakeReport(), "item: hold");
    StepSeconds(2);
    FingerUp(item);
    EXPECT_EQ(TakeReport(), "");
}

TEST_F(TouchButtonsTest, AHeldButtonRepeatsFasterAndFaster)
{
    std::vector<std::pair<long, bool>> repeats;
    const double start = Clock::Time() + 1.0 / 60;
    The<HoldButton>("more")->OnHoldAccelerate().Subscribe(Owner::Program(), [&](bool isFirst) {
        repeats.emplace_back(std::lround((Clock::Time() - start) * 1000), isFirst);
    });
    FingerDown(CenterOf(Named("more")));
    StepSeconds(2);

    EXPECT_THAT(repeats, ElementsAre(Pair(0, true), Pair(517, false), Pair(850, false), Pair(1133, false),
                                     Pair(1383, false), Pair(1600, false), Pair(1800, false), Pair(1983, false)));
}

TEST_F(TouchButtonsTest, AnInterruptedPressCountsAsNeitherAHoldNorAClick)
{
    const Ref<Node> item = Named("item");
    const Vector2 middle = CenterOf(item);
    const std::function<void()> interruptions[] = {
        [&] { FingerMove(middle + Vector2{200, 0}), FingerMove(middle); },
        [&] { item->SetActive(false), item->SetActive(true); },
        [] { Application::ReportPaused(true), Step(), Application::ReportPaused(false); },
    };
    for (const auto& interrupt : interruptions) {
        FingerDown(middle);
        interrupt();
        StepSeconds(1);
        FingerUp(middle);
        EXPECT_EQ(TakeReport(), "") << &interrupt - interruptions;
    }
}

TEST_F(TouchButtonsTest, TheEnterKeyClicksAHoldButton)
{
    KeyFocus::Set(The<HoldButton>("more"));
    PressKey(Key::Enter);
    EXPECT_EQ(The<Label>("count")->Text(), "1");
    EXPECT_EQ(TakeReport(), "more: click");
}

TEST_F(TouchButtonsTest, APressedTintButtonTintsAllItsGraphics)
{
    const auto graphics = Named("tinted")->FindAll<Graphic>();
    FingerDown(CenterOf(Named("tinted")));
    Step(10);
    ASSERT_EQ(graphics.size(), 4);
    for (const Ref<Graphic>& graphic : graphics)
        EXPECT_EQ(graphic->Tint().ToHex(), "#8C84B8FF");
}

} // namespace
