#pragma once

#include "engine/graphics/RenderTexture.h"

namespace Orvel::Helpers::GraphicsHelper {

// The engine's own already clears the destination first and gives the former target back afterwards.
using Engine::Blit;

} // namespace Orvel::Helpers::GraphicsHelper
