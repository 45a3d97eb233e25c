#pragma once

#include "engine/math/Box.h"

#include <optional>
#include <vector>

namespace Engine {

// Returns the index of the box to which an arrow key leads from the box `from`; empty when no box lies in that
// direction. Boxes in the same row or column are preferred, and the nearest of them wins. Up and down can also lead to
// a box outside the column, if it is nearer and its whole height lies before the next box of the column.
std::optional<std::size_t> NearestTowards(Box from, Vector2 direction, const std::vector<Box>& boxes);

} // namespace Engine
