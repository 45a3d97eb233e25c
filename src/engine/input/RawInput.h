#pragma once

#include "engine/input/Composition.h"
#include "engine/input/Key.h"
#include "engine/math/Box.h"
#include "engine/math/Vector2.h"

#include <cstdint>
#include <optional>
#include <string>

// The window calls these functions to report what the player does. Tests and robots call them in place of the window.
// `Input` takes over the position of the mouse, and text that an input method is still composing, at once. It takes
// over everything else at the next FrameStep::Clock. Points are screen pixels from bottom left.
namespace Engine::RawInput {

// `source` is the number that the system gives the finger.
void FingerDown(std::int64_t source, Vector2 point);
void FingerMove(std::int64_t source, Vector2 point);
void FingerUp(std::int64_t source, Vector2 point);

// Simulate a finger by a key, so that a song can be played on the keyboard. Code that has claimed the key by
// Input::ClaimKey calls these functions, and decides where the finger is. Widgets ignore such fingers.
void KeyFingerDown(Key key, Vector2 point);
void KeyFingerMove(Key key, Vector2 point);
void KeyFingerUp(Key key, Vector2 point);

// The left mouse button counts as a finger.
void MouseDown(Vector2 point);
void MouseMove(Vector2 point);
void MouseUp(Vector2 point);
// In notches; y is positive when the wheel turns away from the player.
void Wheel(Vector2 notches);

// `place` says where the pressed key is on the keyboard: it is the key that a US keyboard has there. Input::ClaimKey()
// claims keys by this position. When `place` is Key::None, the pressed key itself is looked up among the claimed keys.
void KeyDown(KeyStroke stroke, Key place = Key::None);
void KeyUp(Key key, Key place = Key::None);
void TextTyped(std::string text);
// Ignored unless a text field that uses an input method has the focus.
void TextComposing(Composition composition);

// For when the window loses the focus: touches end as cancelled, and claimed keys count as released.
void CancelAll();

// How a text field gets its text. PlainKeys reads letters and digits straight from the keyboard. Password and number
// fields use it, because an input method would show the password in its own window, and turn the digit keys into other
// characters.
enum class TypingBy { InputMethod, PlainKeys };

// Where the caret is on the screen; empty while no text field has the focus. This tells the window when to switch the
// input method on, and where the input method should show its suggestions.
std::optional<Box> TypingArea();
bool IsTypedBy(TypingBy means);
void SetTypingArea(std::optional<Box> area, TypingBy means = TypingBy::InputMethod);

} // namespace Engine::RawInput
