#pragma once

#include "engine/graphics/RenderTexture.h"

namespace Orvel::Helpers::GraphicsHelper {

// The engine's own already clears the destination first, and no drawing relies on the target of the one before it.
using Engine::Blit;

} // namespace Orvel::Helpers::GraphicsHelper
