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

// What the player did in this frame. Any code may read it, even while the game blocks input.
namespace Input {

// One entry for each finger that is down, or was lifted in this frame. While its left button is held, the mouse counts
// as a finger.
std::span<const Touch> Touches();
// Empty until a mouse has moved.
std::optional<Vector2> MousePosition();
WheelTurn Wheel();

// Whether the key went down in this frame. The repeats of a key that is held do not count.
bool KeyPressed(Key key);
std::span<const KeyStroke> KeyStrokes();
// Removes the key's strokes from this frame. Call it after reacting to a key, so that code which runs later in the
// frame does not react to it again.
void TakeKey(Key key);
// Returns the text that was typed in this frame and removes it, so that only the first caller gets it.
std::string TakeTypedText();
// Like TakeTypedText(), but only for the text that was typed before the key stroke. In a slow frame letters and keys
// arrive together: Backspace deletes the letter typed before it, and what follows a Tab belongs to the next text field.
std::string TakeTextBefore(KeyStroke stroke);
const Composition& Composing();
// Ends the input method's composition, and returns the unfinished text as it stands.
std::string TakeComposing();

// Calls the handler whenever the key goes down or up, until the owner is destroyed. KeyStrokes() no longer contains the
// key. `place` names the key by its position on a US keyboard. While a text field has the focus, the key types as usual
// instead. The keys that play the notes of a song are claimed in this way, see RawInput::KeyFingerDown.
void ClaimKey(Owner* owner, Key place, std::function<void(bool isDown)> handler);

} // namespace Input

// Treats the finger that went down last, or the mouse, as the only pointer. All other fingers are ignored. For example,
// a thumb that rests on the screen while another finger taps does not count as a tap when it is lifted.
namespace Pointer {

bool Pressed();
bool Released();
bool IsDown();
// The position of this pointer, in screen pixels from bottom left. While no finger is down, the last known position.
Vector2 Position();

} // namespace Pointer

} // namespace Engine
