#pragma once

#include "engine/graphics/RenderTexture.h"

namespace Orvel::Helpers::GraphicsHelper {

// The engine's Blit() does all that is needed here: it clears its target first, and later drawing does not depend on
// that target.
using Engine::Blit;

} // namespace Orvel::Helpers::GraphicsHelper
