#pragma once

#include "engine/math/Box.h"
#include "engine/skeleton/Atlas.h"

#include <span>

namespace Orvel::Spine {

// One atlas for pages that were packed into one: `places` tells where each lies, from bottom left in 0 to 1.
// Of regions with the same name, all show the picture of the last.
Atlas MergeAtlases(std::span<const Atlas> atlases, std::span<const Box> places, std::shared_ptr<AtlasPage> packedPage);

} // namespace Orvel::Spine
