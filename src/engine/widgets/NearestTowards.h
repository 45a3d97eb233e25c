#pragma once

#include "engine/math/Box.h"

#include <optional>
#include <vector>

namespace Engine {

// Returns the index of the box to which an arrow key leads from the box `from`; empty when no box lies in that
// direction. Boxes in the same row or column are preferred, and the nearest of them wins. Up and down leave the column
// only for a nearer box that lies completely in the gap before the column's next box.
std::optional<std::size_t> NearestTowards(Box from, Vector2 direction, const std::vector<Box>& boxes);

} // namespace Engine
