#pragma once

#include "engine/input/Key.h"
#include "engine/math/Vector2.h"
#include "engine/tasks/Task.h"

#include <string>

// Simulates one finger and the keyboard, for the classes that play the game by themselves: Newcomer and Wanderer.
// Points are screen pixels.
namespace Hand {

Task<> TapAsync(Vector2 point);
Task<> HoldAsync(Vector2 point, float seconds);
Task<> DragAsync(Vector2 from, Vector2 to, int frames);
Task<> PressKeyAsync(KeyStroke stroke);
// Replaces the text of the text field that has the focus, and ends with Enter.
Task<> TypeAsync(std::string text);

} // namespace Hand
