#include "engine/graphics/window/WindowInput.h"

#include "engine/input/Input.h"
#include "engine/input/RawInput.h"
#include "engine/testing/EngineTest.h"
#include "engine/testing/Trace.h"

#include <SDL.h>

namespace Engine {
namespace {

// The window has 1160 × 540 points. It shows the screen at half its size, with a bar of 100 points on the left and
// another one on the right.
class WindowInputTest : public EngineTest {
protected:
    static void Report(const SDL_Event& event) { ReportInput(event, {{1160, 540}, {1920, 1080}}); }
};

TEST_F(WindowInputTest, MousePositionsAreConvertedToScreenPixels)
{
    Report({.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_LEFT, .x = 340, .y = 135}});
    Step();
    EXPECT_TRUE(Pointer::Pressed());
    EXPECT_EQ(Pointer::Position(), (Vector2{480, 810}));
}

TEST_F(WindowInputTest, ATouchDoesNotAlsoCountAsAMouseClick)
{
    Report({.tfinger = {.type = SDL_FINGERDOWN, .fingerId = 77, .x = 0.5f, .y = 0.75f}});
    Report({.button = {.type = SDL_MOUSEBUTTONDOWN, .which = SDL_TOUCH_MOUSEID, .button = SDL_BUTTON_LEFT}});
    Report({.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_RIGHT}});
    Step();
    EXPECT_EQ(Input::Touches().size(), 1);
    EXPECT_EQ(Pointer::Position(), (Vector2{960, 270}));
}

TEST_F(WindowInputTest, KeysAreIdentifiedByTheirLabel)
{
    const std::pair<SDL_Keycode, Key> keys[] = {
        {SDLK_ESCAPE, Key::Escape}, {SDLK_KP_ENTER, Key::Enter}, {SDLK_LEFT, Key::Left}, {SDLK_d, Key{'d'}}};
    for (const auto& [code, key] : keys) {
        Report({.key = {.type = SDL_KEYDOWN, .keysym = {.sym = code}}});
        Step();
        EXPECT_TRUE(Input::KeyPressed(key)) << code;
    }
}

TEST_F(WindowInputTest, AClaimedKeyKeepsItsPlaceOnEveryKeyboardLayout)
{
    Owner player;
    Input::ClaimKey(&player, Key{'d'}, [](bool isDown) { Trace::Say(isDown ? "down" : "up"); });
    for (const Uint32 type : {SDL_KEYDOWN, SDL_KEYUP})
        Report({.key = {.type = type, .keysym = {.scancode = SDL_SCANCODE_D, .sym = SDLK_e}}});
    EXPECT_EQ(Trace::Heard(), "down up");
}

TEST_F(WindowInputTest, WhileTextIsComposedItsSelectedPartIsReported)
{
    struct Case {
        int start;
        int length;
        std::pair<int, int> choice;
    };
    RawInput::SetTypingArea(Box::Unit());
    for (const auto& [start, length, choice] :
         {Case{1, 2, {1, 3}}, {1, 0, {1, 1}}, {1, -1, {1, 1}}, {-1, -1, {3, 3}}}) {
        Report({.edit = {.type = SDL_TEXTEDITING, .text = "夜里見", .start = start, .length = length}});
        EXPECT_EQ(std::pair(Input::Composing().start, Input::Composing().end), choice) << start << ", " << length;
    }

    const std::string longText = "今晚也在台下等你來聽這一首歌";
    Report({.editExt = {.type = SDL_TEXTEDITING_EXT, .text = SDL_strdup(longText.c_str()), .start = 14}});
    EXPECT_EQ(Input::Composing().text, longText);
}

TEST_F(WindowInputTest, TypingByPlainKeysBypassesTheInputMethod)
{
    struct Case {
        SDL_Scancode place;
        SDL_Keycode code;
        Uint16 modifiers;
        std::string typed;
    };
    RawInput::SetTypingArea(Box::Unit(), RawInput::TypingBy::PlainKeys);
    for (const auto& [place, code, modifiers, typed] : {Case{SDL_SCANCODE_D, SDLK_d, KMOD_NONE, "d"},
                                                        {SDL_SCANCODE_D, SDLK_d, KMOD_LSHIFT, "D"},
                                                        {SDL_SCANCODE_D, SDLK_d, KMOD_CAPS, "D"},
                                                        {SDL_SCANCODE_D, SDLK_d, KMOD_CAPS | KMOD_RSHIFT, "d"},
                                                        {SDL_SCANCODE_V, SDLK_v, KMOD_LCTRL, ""},
                                                        {SDL_SCANCODE_1, SDLK_1, KMOD_NONE, "1"},
                                                        {SDL_SCANCODE_0, SDLK_0, KMOD_NONE, "0"},
                                                        {SDL_SCANCODE_1, SDLK_1, KMOD_LSHIFT, ""},
                                                        {SDL_SCANCODE_1, SDLK_AMPERSAND, KMOD_LSHIFT, "1"},
                                                        {SDL_SCANCODE_1, SDLK_AMPERSAND, KMOD_NONE, ""},
                                                        {SDL_SCANCODE_KP_0, SDLK_KP_0, KMOD_NUM, "0"},
                                                        {SDL_SCANCODE_KP_7, SDLK_KP_7, KMOD_NONE, ""}}) {
        Report({.key = {.type = SDL_KEYDOWN, .keysym = {.scancode = place, .sym = code, .mod = modifiers}}});
        Step();
        EXPECT_EQ(Input::TakeTypedText(), typed) << code << " with " << modifiers;
    }
    Report({.edit = {.type = SDL_TEXTEDITING, .text = "ㄓ"}});
    EXPECT_TRUE(Input::Composing().IsOver());

    RawInput::SetTypingArea(Box::Unit());
    Report({.key = {.type = SDL_KEYDOWN, .keysym = {.scancode = SDL_SCANCODE_D, .sym = SDLK_d}}});
    Step();
    EXPECT_EQ(Input::TakeTypedText(), "")
        << "while a text field is active, the letter arrives as a text event, not as a key";
}

TEST(WindowScreen, ANarrowWindowGetsBars)
{
    EXPECT_EQ(ScreenSizeFor({2400, 1080}, false), Vector2(2400, 1080));
    EXPECT_EQ(ScreenSizeFor({800, 1000}, false), Vector2(800, 600));
    EXPECT_EQ(ScreenSizeFor({540, 960}, true), Vector2(540, 960));
    EXPECT_EQ(ScreenSizeFor({1920, 1080}, true), Vector2(810, 1080));
}

} // namespace
} // namespace Engine
