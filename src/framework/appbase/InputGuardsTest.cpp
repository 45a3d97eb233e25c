#include "framework/appbase/InputGuards.h"

#include "engine/input/RawInput.h"
#include "engine/services/standins/ToastStandIn.h"
#include "engine/testing/WidgetTest.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/KeyFocus.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/input/InputBlockController.h"

namespace {

class InputGuardsTest : public WidgetTest {
protected:
    InputGuardsTest() { StartInputGuards(); }

    Ref<Button> ShowButton(std::string name)
    {
        const Ref<Button> button = Show(R"(<Node><Button size="200"/></Node>)")->Find<Button>();
        button->OnClick.Add(button.Get(), [this, name] { _pressed += name; });
        return button;
    }

    static std::size_t Toasts() { return ToastStandIn::Instance().Requests().size(); }

    std::string _pressed;
};

TEST_F(InputGuardsTest, AnInputBlockStopsTouchesAndTheBackKey)
{
    const Ref<Button> button = ShowButton("a");
    AndroidBackKey::RegisterClickCallback(button);

    auto block = InputBlockController::BlockWithUsing();
    Tap(button);
    PressKey(Key::Escape);
    EXPECT_EQ(_pressed, "");
    EXPECT_EQ(Toasts(), 0u);

    block.Dispose();
    Tap(button);
    EXPECT_EQ(_pressed, "a");
}

TEST_F(InputGuardsTest, KeysAreIgnoredInTheFrameAfterAnInputBlock)
{
    const Ref<Button> button = ShowButton("a");
    AndroidBackKey::RegisterClickCallback(button);
    KeyFocus::Set(button);
    for (const Key key : {Key::Enter, Key::Space, Key::Escape}) {
        InputBlockController::BlockWithUsing().Dispose();
        PressKey(key);
        EXPECT_EQ(_pressed, "");
        PressKey(key);
        EXPECT_EQ(std::exchange(_pressed, ""), "a");
    }
}

// In a slow frame, several key presses may arrive together.
TEST_F(InputGuardsTest, AKeyPressedInTheSameFrameAsTheBackKeyIsIgnored)
{
    AndroidBackKey::RegisterClickCallback(ShowButton("back"));
    KeyFocus::Set(ShowButton("pay"));
    for (const Key behind : {Key::Enter, Key::Escape}) {
        for (const Key key : {Key::Escape, behind})
            RawInput::KeyDown({key});
        Step();
        EXPECT_EQ(std::exchange(_pressed, ""), "back");
    }
}

TEST_F(InputGuardsTest, TheBackKeyGoesToTheNewestButtonThatStillExists)
{
    PressKey(Key::Escape);
    EXPECT_EQ(Toasts(), 1u);

    AndroidBackKey::RegisterClickCallback(ShowButton("screen "));
    const Ref<Button> popup = ShowButton("popup ");
    AndroidBackKey::RegisterClickCallback(popup);
    PressKey(Key::Escape);

    popup->SetInteractable(false);
    PressKey(Key::Escape);
    popup->SetInteractable(true);
    popup->SetActive(false);
    PressKey(Key::Escape);
    EXPECT_EQ(Toasts(), 3u);

    Destroy(popup);
    PressKey(Key::Escape);
    EXPECT_EQ(_pressed, "popup screen ");
    EXPECT_EQ(Toasts(), 3u);
}

} // namespace
