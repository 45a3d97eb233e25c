#pragma once

#include "engine/math/Box.h"

#include <optional>
#include <vector>

namespace Engine {

// Returns the index of the box to which an arrow key leads from the box `from`; empty when none lies in that direction.
// Boxes in the same row or column are preferred, and the nearest of them wins. For up and down, there is an exception:
// a box beside the column wins if it is nearer, and ends before the next box of the column begins.
std::optional<std::size_t> NearestTowards(Box from, Vector2 direction, const std::vector<Box>& boxes);

} // namespace Engine
