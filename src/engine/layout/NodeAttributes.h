#pragma once

#include "engine/layout/NodePlan.h"
#include "engine/scene/Node.h"

namespace Engine {

// Gives a new node the place, layer, tag and marks that its plan names. Its activity is left to the caller.
void ApplyNodeAttributes(Node& node, const NodePlan& plan);

bool StartsActive(const NodePlan& plan);

} // namespace Engine
