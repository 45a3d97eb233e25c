#pragma once

#include "engine/graphics/RenderTexture.h"

namespace Orvel::Helpers::GraphicsHelper {

// The engine's Blit() can be used as it is: it clears its target first, and does not influence later drawing.
using Engine::Blit;

} // namespace Orvel::Helpers::GraphicsHelper
