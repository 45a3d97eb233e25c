#pragma once

#include "engine/scene/Node.h"

namespace Engine {

// Glyphs are rasterised, textures uploaded and shaders compiled when they are first drawn, which is a stutter. This
// does it at once for what the graphics below a node show now, also the hidden ones. Nothing appears. While nobody has
// drawn anything there is no device, and it makes only the glyphs.
void WarmUp(Ref<Node> node);

} // namespace Engine
