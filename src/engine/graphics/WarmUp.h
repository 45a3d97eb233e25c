#pragma once

#include "engine/scene/Node.h"
#include "engine/tasks/Task.h"

namespace Engine {

// Glyphs are rasterised, textures uploaded and shaders compiled when they are first drawn, which is a stutter. This
// does it over several frames for branches that are about to appear, while something else is shown. A screen is warmed
// up by itself, as it stands; `WithInactive` is for what appears later on. A run that draws nothing does not wait.
Task<> WarmUpAsync(std::vector<Ref<Node>> branches, SearchIn where = ActiveOnly);

} // namespace Engine
