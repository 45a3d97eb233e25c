#pragma once

#include "engine/base/Ref.h"

namespace Engine {

class Selectable;

// Which widget the keys go to. Tab and the arrows move the focus among those that a finger could reach, so whatever
// covers a widget from touches covers it from keys too. A touch ends the focus. An Enter that nobody takes presses
// the main button, or else what carries the mark `next`.
namespace KeyFocus {

Ref<Selectable> Current();
void Set(Ref<Selectable> widget);

} // namespace KeyFocus
} // namespace Engine
