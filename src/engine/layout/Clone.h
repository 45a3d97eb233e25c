#pragma once

#include "engine/scene/Node.h"

namespace Engine {

// Copies a node and the nodes below it. The copy becomes the last child of the parent. References between the copied
// nodes point to their copies.
//
// A node that code has created is copied with all its components and children. A node from a layout is built from the
// layout again, without the components and children that code has added to it. The copy then gets the original's
// current name, place and settings, and is active if the original is. Settings whose name begins with an underscore are
// not taken from the original, and keep the values of the layout.
Ref<Node> Clone(Ref<Node> node, Ref<Node> parent);
// The copy becomes the last child of the original's parent.
Ref<Node> Clone(Ref<Node> node);

template <std::derived_from<Component> T> Ref<T> Clone(Ref<T> component, Ref<Node> parent)
{
    return Clone(component->GetNode(), parent)->template Get<T>();
}

template <std::derived_from<Component> T> Ref<T> Clone(Ref<T> component)
{
    return Clone(component->GetNode())->template Get<T>();
}

} // namespace Engine
