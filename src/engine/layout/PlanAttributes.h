#pragma once

#include "engine/layout/NodePlan.h"

#include <span>

namespace Engine {

// Adds the attributes of one element to the plan of a node, where they override earlier ones. "label.color" goes to the
// node named "label" inside it.
void MergeAttributes(NodePlan& node, std::span<const PlannedAttribute> attributes);

// Whether the attribute belongs to the node itself, as `width` does, and not to one of its components.
bool IsNodeAttribute(std::string_view name);

} // namespace Engine
