#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/puppet/PuppetData.h"

#include <span>

namespace Engine {

// Adds the triangles of a puppet as these values bend it, in the space of its node.
void AddPuppet(Mesh& mesh, const PuppetData& data, std::span<const float> values,
               const std::shared_ptr<Texture>& texture, Color color);

} // namespace Engine
