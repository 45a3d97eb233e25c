#pragma once

#include "engine/layout/NodePlan.h"
#include "engine/scene/Node.h"

namespace Engine {

// Applies the attributes that belong to the node and not to its components, such as its place, layer and tag. Leaves
// out `active`: the caller activates the node later, if StartsActive() returns true.
void ApplyNodeAttributes(Node& node, const NodePlan& plan);

bool StartsActive(const NodePlan& plan);

} // namespace Engine
