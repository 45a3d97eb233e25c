#pragma once

#include "engine/widgets/Selectable.h"

namespace Engine {

// For whoever plays in a player's place: the last widget that is interactable, within a finger's reach, and holds a
// node of that name or a label with exactly that text. Null when there is none.
Ref<Selectable> FindWidget(std::string_view nameOrText);

} // namespace Engine
