#pragma once

#include "engine/graphics/RenderTexture.h"

namespace Orvel::Helpers::GraphicsHelper {

// The engine's Blit(), made available in this namespace. It clears its target first, and does not influence later
// drawing, so it needs no wrapper.
using Engine::Blit;

} // namespace Orvel::Helpers::GraphicsHelper
