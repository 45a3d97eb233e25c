#pragma once

#include "engine/math/Box.h"

#include <optional>
#include <vector>

namespace Engine {

// Returns the index of the box to which an arrow key leads from the box `from`; empty when no box lies in that
// direction. Left and right prefer boxes in the same row, up and down boxes in the same column. Up and down lead to a
// box beside the column only if it is nearer, and lies completely between `from` and the next box of the column.
std::optional<std::size_t> NearestTowards(Box from, Vector2 direction, const std::vector<Box>& boxes);

} // namespace Engine
