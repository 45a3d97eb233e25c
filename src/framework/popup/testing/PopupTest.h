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
    }

    static void PressBackKey()
    {
        Settle();
        PressKey(Key::Escape);
    }
};
