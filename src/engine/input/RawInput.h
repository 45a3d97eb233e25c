#pragma once

#include "engine/input/Composition.h"
#include "engine/input/Key.h"
#include "engine/math/Box.h"
#include "engine/math/Vector2.h"

#include <cstdint>
#include <optional>
#include <string>

// Where the window, or a test in its place, reports what the player does. It shows in `Input` from the next frame's
// start. Points are screen pixels from bottom left.
namespace Engine::RawInput {

// `source` is whatever number the system gives the finger.
void FingerDown(std::int64_t source, Vector2 point);
void FingerMove(std::int64_t source, Vector2 point);
void FingerUp(std::int64_t source, Vector2 point);

// A finger that a key plays, for whoever has claimed the key.
void KeyFingerDown(Key key, Vector2 point);
void KeyFingerMove(Key key, Vector2 point);
void KeyFingerUp(Key key, Vector2 point);

// The left button is one more finger.
void MouseDown(Vector2 point);
void MouseMove(Vector2 point);
void MouseUp(Vector2 point);
// In notches; y is positive when the wheel turns away from the player.
void Wheel(Vector2 notches);

// `place` is what a US keyboard has there, where that is another key.
void KeyDown(KeyStroke stroke, Key place = Key::None);
void KeyUp(Key key, Key place = Key::None);
void TextTyped(std::string text);
// Counts only while a field that takes it has the focus.
void TextComposing(Composition composition);

// The window has lost the focus: fingers end as cancelled, keys go up.
void CancelAll();

// Plain keys give letters and digits only. An input method would show a password in its window, and make letters of
// digits.
enum class TypingBy { InputMethod, PlainKeys };

// Where on the screen the caret stands; empty while no field has the focus. The window starts and stops the input
// method by it, which shows its choices there.
std::optional<Box> TypingArea();
bool IsTypedBy(TypingBy means);
void SetTypingArea(std::optional<Box> area, TypingBy means = TypingBy::InputMethod);

} // namespace Engine::RawInput
