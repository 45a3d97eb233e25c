#pragma once

#include "engine/base/Ref.h"
#include "engine/math/Vector2.h"

#include <vector>

namespace Engine {

class Component;
class ScrollView;
class Selectable;

// Finds the widgets to which the keys lead. KeyFocus then moves the focus there, or presses them.
namespace KeyTargets {

// Whether a touch could land on the component.
bool IsInSight(const Component& component);

// Whether keys can move the focus to the widget. A widget that is scrolled out of sight counts if its list can be
// reached. In a LoopList only the middle cell counts, because the arrows bring the other cells to the middle.
bool IsWithinReach(const Selectable& widget);
std::vector<Ref<Selectable>> WithinReach();

// Returns the scroll views around the widget, the innermost first, for example a horizontal strip and then the list
// that contains it.
std::vector<Ref<ScrollView>> ViewsAround(const Selectable& widget);

// Returns the widget to which Tab leads from `start`: the next one in WithinReach(), and after the last one the first.
// For Shift+Tab, `backwards` reverses this order. If `start` is null or not in WithinReach(), returns the first widget
// in the order. Returns null if WithinReach() is empty.
Ref<Selectable> InTurnAfter(Ref<Selectable> start, bool backwards);

// Returns the widget to which an arrow leads from `start`, or null. Widgets that are scrolled out of sight count only
// if `start` is in the same list. If `start` itself is scrolled out of sight, the search begins at the edge of the list
// that is nearest to `start`.
Ref<Selectable> NextTowards(Ref<Selectable> start, Vector2 direction);

// Returns the widgets that Enter may press when no handler takes the key, in document order. These are the main buttons
// (see EnterMark). If there are none, the buttons that the layout marks as `next`. If there are none either, the
// toggles that are off and marked as `next`.
std::vector<Ref<Selectable>> ForEnter();

} // namespace KeyTargets
} // namespace Engine
