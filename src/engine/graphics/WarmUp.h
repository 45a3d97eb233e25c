#pragma once

#include "engine/scene/Node.h"
#include "engine/tasks/Task.h"

namespace Engine {

// Prepares nodes that are about to appear, over several frames, while something else is shown. Otherwise the first
// frame that draws them would have to rasterise their glyphs, upload their textures and compile their shaders, and
// would take too long.
//
// New screens are prepared automatically, but without their inactive nodes. Call this with `WithInactive` for nodes
// that will be activated later. Ends at once when the program draws nothing, as in most tests.
Task<> WarmUpAsync(std::vector<Ref<Node>> branches, SearchIn where = ActiveOnly);

} // namespace Engine
