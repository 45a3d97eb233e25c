#pragma once

#include "engine/layout/NodePlan.h"
#include "engine/scene/Node.h"

#include <memory>
#include <string>
#include <vector>

namespace Engine {

// What a layout has connected a field to: a node for a wired field, an operation of a node for an event.
struct LayoutLink {
    Type holder;
    std::string_view field;
    Ref<Node> target;
    int index = Field::NoIndex;
    std::string operation;

    // Makes the connection for the component of that node. Throws FieldError for a target that does not fit.
    void Connect(const Node& node) const;
};

// How a node came out of a layout, kept with it so that it can be made once more.
struct LayoutOrigin {
    std::shared_ptr<const NodePlan> plan;
    // The root of the branch that it was made with. Whatever else hangs below was added later.
    Identity root = 0;
    // In the order of the plan.
    std::vector<Ref<Component>> components;
    std::vector<LayoutLink> links;

    // Null for a node that code has made.
    static LayoutOrigin* Of(const Node& node) { return node._origin.get(); }

    // An inactive node with the components, place and settings of the plan, but without children and links.
    // Without a root it is its own.
    static Ref<Node> MakeNode(std::shared_ptr<const NodePlan> plan, Ref<Node> parent, Identity root);

    // The field that an attribute is meant for, with its component.
    std::pair<Component*, Field*> FieldFor(const PlannedAttribute& setting) const;
};

} // namespace Engine
