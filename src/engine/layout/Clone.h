#pragma once

#include "engine/scene/Node.h"

namespace Engine {

// Copies a node with everything below it, as the last child of the parent. References between the copied nodes point to
// their copies.
//
// A node that came from a layout is built from the layout once more, and then takes over the original's present name,
// place, activity and settings. Only the settings whose name begins with an underscore start as the layout has them.
// Components and children that code has added to such a node are not copied. A node that code has created is copied
// with all its components and children.
Ref<Node> Clone(Ref<Node> node, Ref<Node> parent);
// The copy becomes the last child of the original's parent.
Ref<Node> Clone(Ref<Node> node);

// Both copy the node of a component, and return that component of the copy.
template <std::derived_from<Component> T> Ref<T> Clone(Ref<T> component, Ref<Node> parent)
{
    return Clone(component->GetNode(), parent)->template Get<T>();
}

template <std::derived_from<Component> T> Ref<T> Clone(Ref<T> component)
{
    return Clone(component->GetNode())->template Get<T>();
}

} // namespace Engine
