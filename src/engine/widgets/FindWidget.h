#pragma once

#include "engine/widgets/Selectable.h"

namespace Engine {

// Finds a widget by the name of a node in it, or by the exact text of a label in it. For tests and other code that acts
// as a player, so the widget must be interactable and within reach of a finger. Returns the last widget that matches;
// null when there is none.
Ref<Selectable> FindWidget(std::string_view nameOrText);

} // namespace Engine
