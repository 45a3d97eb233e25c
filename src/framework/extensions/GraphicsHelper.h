#pragma once

#include "engine/graphics/RenderTexture.h"

namespace Orvel::Helpers::GraphicsHelper {

// No function of our own is needed: the engine's Blit() clears its target first, and does not influence later drawing.
using Engine::Blit;

} // namespace Orvel::Helpers::GraphicsHelper
