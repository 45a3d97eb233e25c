#pragma once

#include "engine/base/Ref.h"
#include "engine/math/Box.h"

#include <vector>

namespace Engine {

class Selectable;

// The widget to which an arrow key leads from a box; null when none lies that way. What stands in the same row or
// column comes first, and there what is nearest. Only for up and down, a row that comes before counts more than a
// column that goes on far behind it.
Ref<Selectable> NearestTowards(Box from, Vector2 direction, const std::vector<Ref<Selectable>>& widgets);

} // namespace Engine
