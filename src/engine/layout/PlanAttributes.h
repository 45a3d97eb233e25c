#pragma once

#include "engine/layout/NodePlan.h"

#include <span>

namespace Engine {

// Adds the attributes of one element to the plan of a node. They override earlier ones with the same name.
// "label.color" sets `color` on the node named "label" inside this one.
void MergeAttributes(NodePlan& node, std::span<const PlannedAttribute> attributes);

// Whether the attribute belongs to the node itself, as `width` does, and not to one of its components.
bool IsNodeAttribute(std::string_view name);

} // namespace Engine
