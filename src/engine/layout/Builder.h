#pragma once

#include "engine/layout/NodePlan.h"
#include "engine/scene/Node.h"

#include <memory>

namespace Engine {

// Makes the nodes of a plan as the last child of the parent and fills their fields. The root is still inactive, so
// nothing has woken. After a LayoutError nothing is left of them.
Ref<Node> BuildInactive(std::shared_ptr<const NodePlan> plan, Ref<Node> parent);

} // namespace Engine
