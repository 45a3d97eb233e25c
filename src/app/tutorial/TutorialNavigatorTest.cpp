#include "app/tutorial/TutorialNavigator.h"

#include "engine/canvas/Rect.h"
#include "engine/layout/EnterMark.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/popup/testing/PopupTest.h"

namespace {

class TutorialNavigatorTest : public PopupTest {
protected:
    TutorialNavigatorTest()
    {
        Layouts::Define("Buttons", R"(<Node>
              <Button name="upper" anchor="top left" pos="100 -100" size="200 100" scale="2"/>
              <Button name="lower" anchor="bottom center" pos="0 100" size="200 100"/>
            </Node>)");
        _scene = Await(LoadScene("Buttons"));
    }

    static Ref<Button> ButtonNamed(std::string_view name) { return Named(name)->Get<Button>(); }
    static Vector2 ArrowTip() { return Named("arrow")->GetRect()->WorldPosition().XY(); }
    static Vector2 ArrowBody() { return CenterOf(Named("arrow")->Child(0)); }

    Ref<LoadedScene> _scene;
};

TEST_F(TutorialNavigatorTest, OnlyTheIndicatedButtonCanBePressed)
{
    int backPresses = 0;
    AndroidBackKey::RegisterCallback([&] { return ++backPresses; }, [] { return false; });
    const auto navigator = TutorialNavigator::Show(ButtonNamed("upper"), "按這裡");
    PressBackKey();
    EXPECT_TRUE(Shows("按這裡"));
    EXPECT_FALSE(CanReach(Named("lower")));
    EXPECT_EQ(backPresses, 0);

    PressKey(Key::Enter);
    EXPECT_FALSE(navigator);
    PressBackKey();
    EXPECT_EQ(backPresses, 1);
}

TEST_F(TutorialNavigatorTest, TheEnterKeyPressesOnlyTheIndicatedButton)
{
    std::string presses;
    for (const char* name : {"upper", "lower"})
        ButtonNamed(name)->OnClick.Add(Owner::Program(), [&presses, name] { presses += name; });
    Named("lower")->Add<EnterMark>();
    TutorialNavigator::Show(ButtonNamed("upper"), "", 10, false, /*showCover*/ false);
    PressKey(Key::Enter);
    EXPECT_EQ(std::exchange(presses, ""), "upper");

    Named("lower")->SetActive(false);
    PressKey(Key::Enter);
    EXPECT_EQ(presses, "") << "the button under the navigator has gone, so Enter must press nothing";
}

TEST_F(TutorialNavigatorTest, TheArrowPointsAtTheButton)
{
    const auto navigator = TutorialNavigator::Show(ButtonNamed("upper"), "", 0);
    EXPECT_EQ(ArrowTip(), Vector2(300, 780));
    EXPECT_LT(ArrowBody().y, ArrowTip().y);

    navigator->SetButton(ButtonNamed("lower"), 10, true, false);
    Named("lower")->GetRect()->SetX(40);
    Step();
    EXPECT_EQ(ArrowTip(), Vector2(1000, 210));
    EXPECT_GT(ArrowBody().y, ArrowTip().y);

    // The navigator now points at "lower", and its dark layer is hidden. So "upper" can be pressed, but the navigator
    // stays.
    Press("upper");
    EXPECT_TRUE(navigator);
}

TEST_F(TutorialNavigatorTest, DisappearsWhenItsButtonIsDestroyed)
{
    const auto navigator = TutorialNavigator::Show(ButtonNamed("upper"));
    EXPECT_EQ(SceneOf(navigator->GetNode()), _scene);
    Named("upper")->Destroy();
    Step();
    EXPECT_FALSE(navigator);
}

} // namespace
