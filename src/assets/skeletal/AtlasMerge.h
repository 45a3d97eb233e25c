#pragma once

#include "engine/math/Box.h"
#include "engine/skeleton/Atlas.h"

#include <span>

namespace Orvel::Spine {

// Merges the atlases of several textures that were packed into one texture, `packedPage`. `places` contains, for each
// atlas, the part of `packedPage` in which its texture now lies. The coordinates go from 0 at the left and bottom edges
// to 1 at the right and top edges.
//
// When several atlases have a region of the same name, all these regions show the picture of the last atlas.
Atlas MergeAtlases(std::span<const Atlas> atlases, std::span<const Box> places, std::shared_ptr<AtlasPage> packedPage);

} // namespace Orvel::Spine
