#pragma once

#include "engine/layout/NodePlan.h"

#include <span>

namespace Engine {

// Lays the attributes of one element over what the node has so far. "label.color" goes to the node named "label".
void MergeAttributes(NodePlan& node, std::span<const PlannedAttribute> attributes);

// Whether it describes the node rather than one of its components.
bool IsNodeAttribute(std::string_view name);

} // namespace Engine
