#pragma once

#include "engine/input/Key.h"
#include "engine/math/Box.h"
#include "engine/testing/EngineTest.h"

namespace Engine {

// The fixture of tests that use the interface as a player does. Each action steps the frames that it takes.
class WidgetTest : public EngineTest {
protected:
    // A node or one of its components.
    struct Target {
        template <class T> Target(const Ref<T>& object)
        {
            if constexpr (std::is_same_v<T, Node>)
                node = object;
            else
                node = object->GetNode();
        }
        Ref<Node> node;
    };

    // Puts a layout, given as text, on the screen and gives its root.
    static Ref<Node> Show(std::string_view xml);

    static Vector2 CenterOf(Target target);
    // Whether a finger could touch it now.
    static bool CanReach(Target target);

    // The last active node of that name, or whose label has exactly that text; null when there is none.
    static Ref<Node> Named(std::string_view name);
    static Ref<Node> Labelled(std::string_view text);
    // Whether an active label contains the text.
    static bool Shows(std::string_view text);
    // What the signs of that label cover on the screen, without the empty places around them.
    static Box InkOf(std::string_view text);

    // Touches its middle, whatever may lie over it.
    static void Tap(Target target) { TapAt(CenterOf(target)); }
    static void TapAt(Vector2 screenPoint);
    // Waits until the widget of that name, or with that text, is interactable and within reach, and taps it.
    static void Press(std::string_view nameOrText, float timeLimit = DefaultTimeLimit);

    static void FingerDown(Vector2 screenPoint, int finger = 0);
    static void FingerMove(Vector2 screenPoint, int finger = 0);
    static void FingerUp(Vector2 screenPoint, int finger = 0);
    // Thrown, the finger leaves while it moves; else it rests first.
    enum class Lift { Resting, Thrown };
    static void Drag(Vector2 from, Vector2 by, Lift lift = Lift::Resting);
    // As quickly as a hand does.
    static void TurnWheel(Target target, int notches);
    // Two fingers on a trackpad, which sends a tenth of a notch for each pixel and runs on for a second.
    static void Swipe(Target target, Vector2 pixels);

    static void PressKey(Key key) { PressKey(KeyStroke{key}); }
    static void PressKey(KeyStroke stroke);
    static void TypeText(std::string text);
    // Taps the field, replaces its text and presses Enter.
    static void Fill(Target field, std::string text);
};

} // namespace Engine
