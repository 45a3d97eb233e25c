#pragma once

#include "engine/input/Picking.h"
#include "engine/widgets/Selectable.h"
#include "framework/popup/OpenPopup.h"
#include "net/testing/ScreenTest.h"

// The fixture for tests of the settings. The controls have the same names in all rows, such as "more" and "less", so a
// test names the row and the control.
class SettingsTest : public ScreenTest {
protected:
    template <class T> static void OpenSettings()
    {
        Await(OpenPopupAsync<T>());
        Settle();
    }

    static Ref<Node> ControlOf(std::string_view row, std::string_view name)
    {
        for (const Ref<Selectable>& control : Named(row)->FindAll<Selectable>()) {
            if (control->GetNode()->Name() == name)
                return control->GetNode();
        }
        throw std::runtime_error(fmt::format("{} has no {}", row, name));
    }

    // Presses the control `times` times. If the control is out of sight, scrolls down to it first.
    static void Use(std::string_view row, std::string_view name, int times = 1)
    {
        Settle();
        const Ref<Node> control = ControlOf(row, name);
        for (int turn = 0; turn < 20 && !CanReach(control); ++turn) {
            TurnWheel(Named("pages"), -1);
            StepSeconds(0.5f);
        }
        for (int time = 0; time < times; ++time)
            TapAt(ReachablePoint(*control).value());
    }

    // Returns the value that the row shows after its name.
    static std::string ValueOf(std::string_view row) { return TextsOf(row).back(); }

    // Presses a button that closes the popup, and waits for the calls to the server that follow.
    static void CloseBy(std::string_view button)
    {
        Press(button);
        Settle();
        StepSeconds(0.5f);
        Settle();
    }
};
