#pragma once

#include "engine/math/Box.h"

#include <optional>
#include <vector>

namespace Engine {

// Returns the index of the box to which an arrow key leads from the box `from`; empty when none lies in that direction.
// Boxes in the same row or column come first, and the nearest of these wins. There is one exception, for up and down:
// if another row ends before the next box of the same column begins, a nearer box in that row wins.
std::optional<std::size_t> NearestTowards(Box from, Vector2 direction, const std::vector<Box>& boxes);

} // namespace Engine
