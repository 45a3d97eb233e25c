#pragma once

#include "engine/base/Ref.h"

namespace Engine {

class Selectable;

// The focus: the widget to which the keys go. Tab and the arrows move the focus among the widgets that a finger could
// reach, so a widget that is covered for touches is covered for keys too. A touch outside the focused widget ends the
// focus.
//
// Key handlers (IKeyHandler) are components that can use a key themselves, such as lists. IKeyHandler says in which
// order they get a key. Tab and the arrows move the focus only if no handler takes the key.
//
// An Enter that no handler takes presses the main button (see EnterMark), or else a widget that the layout marks as
// `next`. Players who skip an animation with Enter often press the key a few times too many. So the main button of a
// popup can ignore the first few Enters that follow each other quickly.
//
// In a LoopList, Tab reaches only the middle cell. An arrow first moves the focus inside this cell, before any handler
// gets the key. If the cell has no widget in that direction, the arrow turns the list, and the focus stays on the
// middle cell.
//
// Where there is only text to read, the arrows scroll the text.
namespace KeyFocus {

Ref<Selectable> Current();
void Set(Ref<Selectable> widget);
// Makes Enter, Space and Escape press nothing in this frame and the next. Called whenever a block on input ends,
// because the next block may begin only one frame later. A finger cannot click in such a short time, and a key must not
// press anything either.
void IgnorePressesBriefly();

} // namespace KeyFocus
} // namespace Engine
