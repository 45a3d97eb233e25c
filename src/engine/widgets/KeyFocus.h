#pragma once

#include "engine/base/Ref.h"

namespace Engine {

class Selectable;

// Which widget the keys go to. Tab and the arrows move the focus among those that a finger could reach, so whatever
// covers a widget from touches covers it from keys too. A touch ends the focus. An Enter that nobody takes presses
// the main button, or else what carries the mark `next`. Whoever taps it to get a show out of the way taps on for a
// moment: a box lets some of these pass.
//
// The arrows belong to what lies around the focus, and to others only while there is none. A list that turns is one
// place for Tab: the arrows turn it, and the focus stays in its middle. A text scrolls by them.
namespace KeyFocus {

Ref<Selectable> Current();
void Set(Ref<Selectable> widget);
// In the next frame Enter, Space and Escape press nothing. A finger needs two frames for a click: where input is free
// for one only, between two steps of something longer, keys shall not press either.
void HoldPressesBack();

} // namespace KeyFocus
} // namespace Engine
