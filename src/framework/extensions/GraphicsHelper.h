#pragma once

#include "engine/graphics/RenderTexture.h"

namespace Orvel::Helpers::GraphicsHelper {

// The engine's Blit() can be used as it is: it clears its target first, and no drawing depends on the target that was
// used before.
using Engine::Blit;

} // namespace Orvel::Helpers::GraphicsHelper
