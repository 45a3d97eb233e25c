#pragma once

#include "engine/graphics/RenderTexture.h"

namespace Orvel::Helpers::GraphicsHelper {

// The engine's Blit() under another name. It clears its target first, and does not influence later drawing, so nothing
// has to be added here.
using Engine::Blit;

} // namespace Orvel::Helpers::GraphicsHelper
