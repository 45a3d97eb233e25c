#pragma once

#include "engine/input/Composition.h"
#include "engine/input/Key.h"
#include "engine/input/Touch.h"
#include "engine/input/WheelTracker.h"

#include <functional>
#include <optional>
#include <span>
#include <string>

namespace Engine {

class Owner;

// What the player did in this frame. Everybody may read it, also while input is blocked.
namespace Input {

// The left mouse button counts as a finger.
std::span<const Touch> Touches();
// Empty until a mouse has moved.
std::optional<Vector2> MousePosition();
WheelTurn Wheel();

// Went down in this frame; a repeat does not count.
bool KeyPressed(Key key);
std::span<const KeyStroke> KeyStrokes();
// Who has answered a key takes it away from those who look later in the frame.
void TakeKey(Key key);
// Whoever takes it is the only one to get it.
std::string TakeTypedText();
// In a slow frame, keys lie between the letters: what Backspace takes away, or what is for the next field.
std::string TakeTextBefore(KeyStroke stroke);
const Composition& Composing();
// Whoever takes its text as it stands ends it.
std::string TakeComposing();

// Until the owner goes, the key in that place is told to the handler the moment that it goes down or up, without
// repeats, and is no key stroke. For playing with the keyboard: see RawInput::KeyFingerDown.
void ClaimKey(Owner* owner, Key place, std::function<void(bool isDown)> handler);

} // namespace Input

// The first finger, or the mouse.
namespace Pointer {

bool Pressed();
bool Released();
bool IsDown();
// Where it is, or was last.
Vector2 Position();

} // namespace Pointer

} // namespace Engine
