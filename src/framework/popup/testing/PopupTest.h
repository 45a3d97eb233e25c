#pragma once

#include "engine/testing/WidgetTest.h"
#include "framework/appbase/InputGuards.h"
#include "framework/input/InputBlockController.h"

// The fixture of tests with dialogs: the input blocker and the back key work as in the game.
class PopupTest : public WidgetTest {
protected:
    PopupTest() { StartInputGuards(); }

    // Until no popup is being built, opened or closed.
    static void Settle()
    {
        StepUntil([] { return !InputBlockController::IsBlocking(); });
        Step(); // the first in which a key presses
    }

    static void PressBackKey()
    {
        Settle();
        PressKey(Key::Escape);
    }

    static void PressAll(const std::vector<const char*>& namesOrTexts);
    static void LongPress(Target target);
    // Until some label contains the text.
    static void AwaitText(std::string_view text, float timeLimit = DefaultTimeLimit);
    // Waits for a box with that message, and closes it.
    static void Acknowledge(std::string_view message, std::string_view button = "OK");

    // What the shown labels in and below a node say, in the order of the layout. A name that is not shown throws.
    static std::vector<std::string> TextsOf(Target target);
    static std::vector<std::string> TextsOf(std::string_view name);
    // The same, joined by blanks.
    static std::string TextOf(std::string_view name);
};
