#pragma once

#include "engine/input/Key.h"
#include "engine/math/Box.h"
#include "engine/testing/EngineTest.h"

namespace Engine {

// The fixture for tests that use the interface as a player does. Each action also steps the frames that it takes.
class WidgetTest : public EngineTest {
protected:
    // Lets the functions below take a node as well as any of its components.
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

    // Shows the layout that this XML describes on the screen, and returns its root.
    static Ref<Node> Show(std::string_view xml);

    static Vector2 CenterOf(Target target);
    // Whether a finger could touch the target now.
    static bool CanReach(Target target);

    // Named() returns the last active node with this name. Labelled() returns the last active node whose label has
    // exactly this text. Both return null when there is none.
    static Ref<Node> Named(std::string_view name);
    static Ref<Node> Labelled(std::string_view text);
    // Whether an active label contains the text.
    static bool Shows(std::string_view text);
    // Finds the label with this text, and returns the part of the screen that its visible characters cover, without any
    // margin.
    static Box InkOf(std::string_view text);

    // Taps the screen at the middle of the target. If another node covers the target there, that node gets the tap.
    static void Tap(Target target) { TapAt(CenterOf(target)); }
    static void TapAt(Vector2 screenPoint);
    // Waits until a widget with this name or text is interactable and can be touched, and taps it.
    static void Press(std::string_view nameOrText, float timeLimit = DefaultTimeLimit);

    static void FingerDown(Vector2 screenPoint, int finger = 0);
    static void FingerMove(Vector2 screenPoint, int finger = 0);
    static void FingerUp(Vector2 screenPoint, int finger = 0);
    // Thrown: the finger is lifted while it still moves. Resting: it stops before it is lifted.
    enum class Lift { Resting, Thrown };
    static void Drag(Vector2 from, Vector2 by, Lift lift = Lift::Resting);
    // Turns the mouse wheel over the target, as quickly as a hand does.
    static void TurnWheel(Target target, int notches);
    // Swipes over the target with two fingers on a trackpad. The trackpad sends a tenth of a notch for each pixel, and
    // goes on sending for a second after the fingers have lifted.
    static void Swipe(Target target, Vector2 pixels);

    static void PressKey(Key key) { PressKey(KeyStroke{key}); }
    static void PressKey(KeyStroke stroke);
    static void TypeText(std::string text);
    // Taps the field, replaces its text and presses Enter.
    static void Fill(Target field, std::string text);
};

} // namespace Engine
