#include "engine/widgets/Button.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Graphic.h"
#include "engine/input/RawInput.h"
#include "engine/testing/WidgetTest.h"
#include "engine/widgets/KeyFocus.h"

namespace {

class ButtonTest : public WidgetTest {
protected:
    ButtonTest()
    {
        Show(R"(<Node name="screen">
              <with><CanvasGroup/></with>
              <Button name="left" size="200 100" pos="-300 0" pressedColor="#f00">
                <Shape name="tinted" id="tinted"/>
                <Node name="up" id="normalLook"/> <Node name="down" id="pressedLook"/>
              </Button>
              <Button name="right" size="200 100" pos="300 0"/>
              <Node name="window" size="200 100" pos="0 300">
                <with><RectMask/></with>
                <Button name="masked" size="600 100"/>
              </Node>
            </Node>)");
        for (const Ref<Button>& button : Named("screen")->FindAll<Button>())
            button->OnClick.Add(button.Get(), [this, button] { _clicks += button->GetNode()->Name() + ";"; });
        _left = Named("left")->Get<Button>();
    }

    std::string TakeClicks() { return std::exchange(_clicks, {}); }

    Ref<Button> _left;
    std::string _clicks;
};

} // namespace

TEST_F(ButtonTest, AClickMustBeginAndEndOnTheSameButton)
{
    FingerDown(CenterOf(_left));
    FingerUp(CenterOf(Named("right")));
    EXPECT_EQ(TakeClicks(), "");

    FingerDown(CenterOf(_left));
    RawInput::CancelAll();
    Step();
    EXPECT_EQ(TakeClicks(), "");

    RawInput::MouseDown(CenterOf(_left));
    RawInput::MouseUp(CenterOf(_left) + Vector2{40, 0});
    Step(2);
    EXPECT_EQ(TakeClicks(), "left;");
}

TEST_F(ButtonTest, AFingerLiftedSlightlyBesideTheButtonClicksIt)
{
    const Vector2 nearTheEdge = CenterOf(_left) + Vector2{95, 0};
    FingerDown(nearTheEdge);
    FingerUp(nearTheEdge + Vector2{12, 12});
    EXPECT_EQ(TakeClicks(), "left;");

    FingerDown(nearTheEdge);
    FingerUp(nearTheEdge + Vector2{25, 0});
    EXPECT_EQ(TakeClicks(), "");

    // Something covers the button after the finger has gone down. Lifting the finger is then no click.
    FingerDown(nearTheEdge);
    Show(R"(<Canvas order="140"><Shape color="#0000" catchesTouches="yes"/></Canvas>)");
    FingerUp(nearTheEdge);
    EXPECT_EQ(TakeClicks(), "");
}

TEST_F(ButtonTest, SeveralFingersPressSeveralButtons)
{
    FingerDown(CenterOf(_left), 0);
    FingerDown(CenterOf(Named("right")), 1);
    FingerUp(CenterOf(Named("right")), 1);
    FingerUp(CenterOf(_left), 0);
    EXPECT_EQ(TakeClicks(), "right;left;");
}

TEST_F(ButtonTest, APressedButtonLooksPressedEvenInAPausedGame)
{
    Clock::SetScale(0);
    FingerDown(CenterOf(_left));
    StepSeconds(0.2f);
    EXPECT_TRUE(Named("down") && !Named("up"));
    EXPECT_EQ(Named("tinted")->Get<Graphic>()->Tint(), (Color{1, 0, 0}));

    FingerMove({0, 0});
    EXPECT_TRUE(Named("up") && !Named("down"));
}

TEST_F(ButtonTest, ADisabledMaskedOrCoveredButtonCannotBePressed)
{
    TapAt(CenterOf(Named("masked")) + Vector2{200, 0});
    KeyFocus::Set(_left);

    Named("screen")->Get<CanvasGroup>()->SetInteractable(false);
    PressKey(Key::Enter);
    Tap(_left);
    Named("screen")->Get<CanvasGroup>()->SetInteractable(true);

    const Ref<Node> cover = Show(R"(<Canvas order="140"><Shape color="#0000" catchesTouches="yes"/></Canvas>)");
    PressKey(Key::Enter);
    Tap(_left);
    EXPECT_EQ(TakeClicks(), "");

    cover->SetActive(false);
    Tap(Named("masked"));
    EXPECT_EQ(TakeClicks(), "masked;");
}

TEST_F(ButtonTest, KeysMoveTheFocusAndPressTheFocusedButton)
{
    for (const Key key : {Key::Tab, Key::Enter, Key::Right, Key::Space, Key::Tab, Key::Enter, Key::Tab, Key::Enter})
        PressKey(key);
    EXPECT_EQ(TakeClicks(), "left;right;masked;left;");
}

TEST_F(ButtonTest, PressingEnterTwiceQuicklyClicksOnlyOnce)
{
    KeyFocus::Set(_left);
    for (const int framesBetween : {0, 1}) {
        for (int press = 0; press < 2; ++press) {
            RawInput::KeyDown({Key::Enter});
            RawInput::KeyUp(Key::Enter);
            Step(framesBetween);
        }
        Step(2);
        EXPECT_EQ(TakeClicks(), "left;") << framesBetween;
    }
}

TEST_F(ButtonTest, ArrowKeysMoveTheFocusAlongAndBetweenRows)
{
    Named("screen")->SetActive(false);
    Show(R"(<Node>
        <Button name="bar" size="800 60" pos="0 200"/><Button name="farOnTheRight" size="60" pos="800 200"/>
        <Button name="switch" size="100 60" pos="-300 100"/><Button name="lower" size="60" pos="450 120"/>
        <Button name="slider" size="800 60" pos="0 -200"/><Button name="reset" size="60" pos="450 -200"/>
        <Button name="60" size="300 60" pos="-550 -20"/><Button name="best" size="100 60" pos="-650 -90"/>
        <Button name="leftTab" size="100 60" pos="-830 50"/>
        <Button name="last" size="100 60" pos="0 -100"/><Button name="rightTab" size="200 60" pos="340 -100"/>
      </Node>)");
    const std::tuple<const char*, Key, const char*> cases[] = {
        {"bar", Key::Down, "switch"},      {"bar", Key::Right, "farOnTheRight"}, {"last", Key::Up, "switch"},
        {"rightTab", Key::Down, "slider"}, {"leftTab", Key::Down, "60"},         {"switch", Key::Right, "lower"},
        {"leftTab", Key::Left, "leftTab"}};
    for (const auto& [start, key, end] : cases) {
        KeyFocus::Set(Named(start)->Get<Button>());
        PressKey(key);
        EXPECT_EQ(KeyFocus::Current()->GetNode()->Name(), end) << start;
    }
}

TEST_F(ButtonTest, EnterPressesTheOnlyMainButton)
{
    const auto listen = [this](const Ref<Node>& screen) {
        for (const Ref<Button>& button : screen->FindAll<Button>())
            button->OnClick.Add(button.Get(), [this, button] { _clicks += button->GetNode()->Name() + ";"; });
        return screen;
    };
    const auto presents = listen(Show(R"(<Node>
        <Button name="takeAll" size="200 100" enter="yes"/>
        <Button name="close" size="200 100" pos="0 -200" next="yes"/>
      </Node>)"));
    PressKey(Key::Enter);
    EXPECT_EQ(TakeClicks(), "takeAll;");
    presents->SetActive(false);

    listen(Show(R"(<Node>
        <Node pos="0 -200" size="200 100"><Button name="answer" next="yes"/></Node>
        <Node pos="0 -320" size="200 100"><Button name="answer" next="yes"/></Node>
      </Node>)"));
    PressKey({.key = Key::Enter, .isRepeat = true});
    EXPECT_FALSE(KeyFocus::Current()) << "an Enter key that has been held since the last screen must select nothing";
    PressKey(Key::Enter);
    EXPECT_EQ(TakeClicks(), "");
    PressKey(Key::Enter);
    EXPECT_EQ(TakeClicks(), "answer;");
}

TEST_F(ButtonTest, RapidEnterPressesAreIgnoredButNotForever)
{
    const Ref<Node> box = Show(R"(<Node><Button name="agree" size="200 100" enter="paused"/></Node>)");
    box->Find<Button>()->OnClick.Add(box->Find<Button>().Get(), [this] { _clicks += "agree;"; });
    const auto tap = [this](int times) {
        for (int press = 0; press < times; ++press) {
            PressKey(Key::Enter);
            StepSeconds(0.2f);
        }
        return TakeClicks();
    };
    EXPECT_EQ(tap(1), "agree;");
    // IgnorePressesBriefly() makes the first of the six Enters press nothing. The other five are ignored because each
    // comes too soon after the one before.
    KeyFocus::IgnorePressesBriefly();
    EXPECT_EQ(tap(6), "");
    StepSeconds(0.1f);
    EXPECT_EQ(tap(1), "agree;") << "after a pause, Enter must press the button again";
    EXPECT_EQ(tap(1), "");
    EXPECT_EQ(tap(1), "agree;") << "the limit of ignored presses is reached, so Enter must press the button";
}

TEST_F(ButtonTest, TheFocusReturnsToItsButtonAfterAPopup)
{
    PressKey(Key::Tab);
    PressKey(Key::Tab);
    const Ref<Node> popup = Show(R"(<Canvas order="140">
        <Shape color="#0000" catchesTouches="yes"/><Button name="ok" size="200 100"/>
      </Canvas>)");
    PressKey(Key::Tab);
    EXPECT_EQ(KeyFocus::Current()->GetNode()->Name(), "ok");
    Destroy(popup);
    Step();
    // No widget lies below the button "right", which had the focus before the popup. So the key only gives the focus
    // back to this button.
    PressKey(Key::Down);
    EXPECT_EQ(KeyFocus::Current()->GetNode(), Named("right"));
    PressKey(Key::Left);
    EXPECT_EQ(KeyFocus::Current(), _left);
}
