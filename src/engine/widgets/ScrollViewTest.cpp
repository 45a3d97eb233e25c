#include "engine/widgets/ScrollView.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"
#include "engine/input/RawInput.h"
#include "engine/testing/WidgetTest.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/KeyFocus.h"

namespace {

class ScrollViewTest : public WidgetTest {
protected:
    ScrollViewTest()
    {
        _view = Show(R"(<Node><ScrollView size="600 400">
              <Node id="viewport">
                <with><RectMask/></with>
                <Node id="content" anchor="top" size="0 2400">
                  <Button name="first" anchor="top" size="0 400"/>
                  <Button name="last" anchor="bottom" size="0 100"/>
                </Node>
              </Node>
              <ScrollBar name="bar" id="verticalBar" anchor="right" size="20 0"><Node name="handle" id="handle"/></ScrollBar>
            </ScrollView></Node>)")
                    ->Find<ScrollView>();
    }

    float Scrolled() const { return _view->Content()->Position().y; }

    Ref<ScrollView> _view;
};

} // namespace

TEST_F(ScrollViewTest, ADragOnAButtonMovesTheListAndClicksNothing)
{
    const auto button = Named("first")->Get<Button>();
    button->OnClick.Add(button.Get(), [] { ADD_FAILURE() << "clicked"; });
    Drag(CenterOf(_view), {0, 150});
    StepSeconds(1);
    EXPECT_NEAR(Scrolled(), 150, 0.5f);
    EXPECT_FALSE(button->IsPressed());
}

TEST_F(ScrollViewTest, ATapWithASlightSidewaysMovementClicks)
{
    int clicks = 0;
    const auto button = Named("first")->Get<Button>();
    button->OnClick.Add(button.Get(), [&] { ++clicks; });
    const auto clicksAfter = [&](Vector2 way) {
        FingerDown(CenterOf(_view));
        FingerMove(CenterOf(_view) + way);
        FingerUp(CenterOf(_view) + way);
        return std::exchange(clicks, 0);
    };
    EXPECT_EQ(clicksAfter({15, 0}), 1);
    EXPECT_EQ(clicksAfter({25, 0}), 0);
    EXPECT_EQ(clicksAfter({0, 15}), 0);
    Screen::SetDotsPerInch(82);
    EXPECT_EQ(clicksAfter({0, 8}), 1);

    _view->Content()->SetHeight(300);
    Step();
    EXPECT_EQ(clicksAfter({0, 15}), 1);
    EXPECT_EQ(clicksAfter({0, 25}), 0);
}

TEST_F(ScrollViewTest, AThrownListScrollsOnUntilItIsStopped)
{
    Drag(CenterOf(_view), {0, 150}, Lift::Thrown);
    StepSeconds(0.3f);
    const float thrown = Scrolled();
    EXPECT_GT(thrown, 250);
    _view->StopMovement();
    StepSeconds(0.3f);
    EXPECT_EQ(Scrolled(), thrown);
}

TEST_F(ScrollViewTest, AThrownListDoesNotJumpWhenTheFingerLifts)
{
    FingerDown(CenterOf(_view));
    for (const float way : {40, 80, 120, 160})
        FingerMove(CenterOf(_view) + Vector2{0, way});
    const float before = Scrolled();
    FingerUp(CenterOf(_view) + Vector2{0, 200});
    EXPECT_NEAR(Scrolled() - before, 40, 0.1f);
    Step();
    EXPECT_GT(Scrolled() - before, 60);
}

TEST_F(ScrollViewTest, ATapThatStopsAMovingListClicksNothing)
{
    int clicks = 0;
    const auto button = Named("first")->Get<Button>();
    button->GetRect()->SetHeight(2000);
    button->OnClick.Add(button.Get(), [&] { ++clicks; });
    Drag(CenterOf(_view), {0, 150}, Lift::Thrown);
    StepSeconds(0.2f);
    TapAt(CenterOf(_view));
    const float stopped = Scrolled();
    StepSeconds(0.3f);
    EXPECT_EQ(Scrolled(), stopped);
    EXPECT_EQ(clicks, 0);
    TapAt(CenterOf(_view));
    EXPECT_EQ(clicks, 1);
}

TEST_F(ScrollViewTest, ButtonsWorkAfterAListIsThrownAgainstItsEnd)
{
    _view->SetActive(false);
    const Ref<ScrollView> town = Show(R"(<Node><ScrollView size="600 400" elastic="no">
        <Button id="content" anchor="top" size="0 500"/></ScrollView></Node>)")
                                     ->Find<ScrollView>();
    int clicks = 0;
    const auto button = town->Content()->GetNode()->Get<Button>();
    button->OnClick.Add(button.Get(), [&] { ++clicks; });
    Drag(CenterOf(town), {0, 150}, Lift::Thrown);
    StepSeconds(0.2f);
    EXPECT_NEAR(town->Content()->Position().y, 100, 0.1f);
    TapAt(CenterOf(town));
    EXPECT_EQ(clicks, 1);
}

TEST_F(ScrollViewTest, AListDraggedPastItsEndSpringsBack)
{
    Drag(CenterOf(_view), {0, -300});
    EXPECT_LT(Scrolled(), -50);
    EXPECT_GT(Scrolled(), -200);
    StepSeconds(1);
    EXPECT_NEAR(Scrolled(), 0, 0.05f);
}

TEST_F(ScrollViewTest, ContentThatFitsDoesNotScroll)
{
    _view->Content()->SetHeight(300);
    Drag(CenterOf(_view), {0, 150});
    TurnWheel(_view, -1);
    EXPECT_EQ(Scrolled(), 0);
    EXPECT_FALSE(Named("bar"));
}

TEST_F(ScrollViewTest, AClickBesideTheScrollHandleScrollsThere)
{
    const Vector2 lowOnTheTrack = CenterOf(Named("bar")) - Vector2{0, 150};
    Drag(lowOnTheTrack, {0, 100});
    StepSeconds(1);
    EXPECT_NEAR(Scrolled(), 100, 0.5f);
    TapAt(lowOnTheTrack);
    EXPECT_GT(Scrolled(), 1500);
}

TEST_F(ScrollViewTest, ATrackpadSwipeDoesNotScrollAPopupThatOpensMeanwhile)
{
    const auto swipeOn = [this] {
        const float before = Scrolled();
        RawInput::Wheel({0, -0.5f});
        Step();
        return Scrolled() - before;
    };
    RawInput::MouseMove(CenterOf(_view));
    EXPECT_GT(swipeOn(), 0);
    const Ref<ScrollView> popup = Show(R"(<Canvas order="140"><ScrollView stretch="0">
        <Node id="content" anchor="top" size="0 5000"/></ScrollView></Canvas>)")
                                      ->Find<ScrollView>();
    const float top = popup->VerticalPosition();
    EXPECT_EQ(swipeOn(), 0);
    EXPECT_EQ(popup->VerticalPosition(), top);
    StepSeconds(0.5f);
    swipeOn();
    EXPECT_NE(popup->VerticalPosition(), top);
}

TEST_F(ScrollViewTest, ASwipeScrollsOnlyTheListThatMovesInItsDirection)
{
    _view->SetActive(false);
    Show(R"(<Node><ScrollView name="pages" size="600 400" horizontal="yes" vertical="no">
        <Node id="content" anchor="left" size="2400 400"><ScrollView name="rows" anchor="left" size="600 400">
          <Node id="content" anchor="top" size="0 2400"/></ScrollView></Node></ScrollView></Node>)");
    const auto places = [] {
        return std::pair(Named("pages")->Get<ScrollView>()->Position().x,
                         Named("rows")->Get<ScrollView>()->VerticalPosition());
    };
    const auto before = places();
    Swipe(Named("rows"), {10, -80});
    const auto downwards = places();
    EXPECT_EQ(downwards.first, before.first);
    EXPECT_NE(downwards.second, before.second);
    Swipe(Named("rows"), {80, 10});
    EXPECT_NE(places().first, before.first);
    EXPECT_EQ(places().second, downwards.second);
}

TEST_F(ScrollViewTest, EveryKindOfScrollingReportsThePosition)
{
    float told = -1;
    _view->OnMoved.Add(_view.Get(), [&](Vector2 position) { told = position.y; });
    const auto expectAt = [&](float offset) {
        EXPECT_NEAR(Scrolled(), offset, 0.5f);
        EXPECT_NEAR(told, 1 - offset / 2000, 0.001f);
    };

    TurnWheel(_view, -2);
    expectAt(240);
    PressKey(Key::End);
    expectAt(2000);
    _view->Content()->SetY(500);
    Step();
    expectAt(500);
    Drag(CenterOf(Named("handle")), {0, 400});
    expectAt(0);
    PressKey(Key::Tab);
    PressKey(Key::Tab);
    EXPECT_TRUE(CanReach(Named("last")));

    // The focused button is scrolled out of sight. The first Enter only shows it, and the second presses it.
    int presses = 0;
    const auto last = Named("last")->Get<Button>();
    last->OnClick.Add(last.Get(), [&] { ++presses; });
    TurnWheel(_view, 20);
    PressKey(Key::Enter);
    EXPECT_TRUE(CanReach(last));
    EXPECT_EQ(presses, 0);
    PressKey(Key::Enter);
    EXPECT_EQ(presses, 1);
}

TEST_F(ScrollViewTest, ArrowKeysScrollATextToItsEndBeforeTheFocusLeavesIt)
{
    _view->SetActive(false);
    const Ref<ScrollView> text = Show(R"(<Node>
        <ScrollView size="600 400"><with><RectMask/></with><Node id="content" anchor="top" size="0 1600">
          <Button name="question" anchor="top" size="0 40"/><Button name="link" anchor="top" pos="0 -1000" size="0 40"/>
        </Node></ScrollView>
        <Button name="header" size="200 80" pos="0 300"/><Button name="close" size="200 80" pos="0 -300"/>
      </Node>)")
                                     ->Find<ScrollView>();
    const auto read = [&](Key key, int times) {
        for (; times > 0; --times)
            PressKey(key);
        return text->Content()->Position().y;
    };
    const auto focused = [] { return KeyFocus::Current() ? KeyFocus::Current()->GetNode()->Name() : ""; };

    PressKey(Key::Tab);
    EXPECT_NEAR(read(Key::Down, 2), 480, 1);
    EXPECT_EQ(focused(), "question");
    EXPECT_NEAR(read(Key::Down, 2), 720, 1);
    EXPECT_EQ(focused(), "link");
    EXPECT_NEAR(read(Key::Down, 2), 1200, 1);
    read(Key::Down, 1);
    EXPECT_EQ(focused(), "close");

    for (const char* name : {"link", "header"})
        Named(name)->SetActive(false);
    EXPECT_NEAR(read(Key::Up, 2), 720, 1);
    EXPECT_EQ(focused(), "close");
}
