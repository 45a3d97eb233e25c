#pragma once

#include "engine/layout/NodePlan.h"
#include "engine/scene/Node.h"

#include <memory>
#include <string>
#include <vector>

namespace Engine {

// A connection that a layout has made: from a wired field to a node, or from an event to an operation of a node.
struct LayoutLink {
    Type holder;
    std::string_view field;
    Ref<Node> target;
    int index = Field::NoIndex;
    std::string operation;

    // Connects the field to its target. `node` has the component with the field. Throws FieldError when the target does
    // not fit.
    void Connect(const Node& node) const;
};

// What a node from a layout was built from. The node keeps it, so that Clone() can build the node once more.
struct LayoutOrigin {
    std::shared_ptr<const NodePlan> plan;
    // The id of the topmost node among those that were built together with this node. If a child has another `root`,
    // the child was added later.
    Identity root = 0;
    // In the same order as the components of the plan.
    std::vector<Ref<Component>> components;
    std::vector<LayoutLink> links;

    // Null for a node that was created by code.
    static LayoutOrigin* Of(const Node& node) { return node._origin.get(); }

    // Creates an inactive node with the components, position and settings of the plan. Does not create its children,
    // and does not connect its wired fields and events. `root` is the id of the branch's root; 0 means that this node
    // is the root.
    static Ref<Node> MakeNode(std::shared_ptr<const NodePlan> plan, Ref<Node> parent, Identity root);

    // Finds the component and the field that an attribute sets. The field is null for `enabled`, which every component
    // has. Throws FieldError when no component has such a field.
    std::pair<Component*, Field*> FieldFor(const PlannedAttribute& setting) const;
};

} // namespace Engine
