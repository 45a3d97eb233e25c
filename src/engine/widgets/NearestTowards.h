#pragma once

#include "engine/math/Box.h"

#include <optional>
#include <vector>

namespace Engine {

// Which of the boxes an arrow key leads to from another one; empty when none lies that way. What stands in the same row
// or column comes first, and there what is nearest. Only for up and down, a row that comes before counts more than a
// column that goes on far behind it.
std::optional<std::size_t> NearestTowards(Box from, Vector2 direction, const std::vector<Box>& boxes);

} // namespace Engine
