#pragma once

#include "engine/layout/NodePlan.h"
#include "engine/scene/Node.h"

namespace Engine {

// Applies the attributes of the node itself to a new node, such as its place, layer and tag. Only `active` is left out:
// the caller activates the node later, when StartsActive() says so.
void ApplyNodeAttributes(Node& node, const NodePlan& plan);

bool StartsActive(const NodePlan& plan);

} // namespace Engine
