#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/puppet/PuppetData.h"

#include <span>

namespace Engine {

// Adds the triangles of a puppet in the pose that `values` describe. Positions are in the space of the puppet's node.
void AddPuppet(Mesh& mesh, const PuppetData& data, std::span<const float> values,
               const std::shared_ptr<Texture>& texture, Color color);

} // namespace Engine
