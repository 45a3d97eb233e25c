#pragma once

#include "engine/testing/WidgetTest.h"
#include "framework/appbase/InputGuards.h"
#include "framework/input/InputBlockController.h"

// The fixture for tests that open popups. The input blocker and the back key work as they do in the game.
class PopupTest : public WidgetTest {
protected:
    PopupTest() { StartInputGuards(); }

    // Waits until no popup is being built, opened or closed.
    static void Settle()
    {
        StepUntil([] { return !InputBlockController::IsBlocking(); });
        Step(); // in the first frame after a block, keys still press nothing
    }

    static void PressBackKey()
    {
        Settle();
        PressKey(Key::Escape);
    }

    static void PressAll(const std::vector<const char*>& namesOrTexts);
    static void LongPress(Target target);
    // Waits until an active label contains the text.
    static void AwaitText(std::string_view text, float timeLimit = DefaultTimeLimit);
    // Waits for a message box with this message, and closes it with the button.
    static void Acknowledge(std::string_view message, std::string_view button = "OK");

    // Returns the texts of all shown labels on the node and inside it, in the order of the layout. Throws when no node
    // with this name is shown.
    static std::vector<std::string> TextsOf(Target target);
    static std::vector<std::string> TextsOf(std::string_view name);
    // The texts that TextsOf() returns, joined by spaces.
    static std::string TextOf(std::string_view name);
};
