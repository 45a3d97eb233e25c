#pragma once

#include "engine/layout/NodePlan.h"
#include "engine/scene/Node.h"

#include <memory>

namespace Engine {

// Creates the nodes of a plan as the last child of the parent, and fills their fields. The root is left inactive, so no
// component has run its OnWake() yet. When this throws, the nodes are destroyed again.
Ref<Node> BuildInactive(std::shared_ptr<const NodePlan> plan, Ref<Node> parent);

} // namespace Engine
