#pragma once

#include "engine/scene/Node.h"

namespace Engine {

// Copies a node with everything below it, as the last child of the parent. References between the copied nodes point to
// their copies.
//
// A node that came from a layout is built from the layout once more. The copy then gets the present name, place,
// activity and settings of the original. Settings whose name begins with an underscore are not copied: they have the
// values of the layout. Components and children that code has added to such a node are not copied either. A node that
// code has created is copied with all its components and children.
Ref<Node> Clone(Ref<Node> node, Ref<Node> parent);
// The copy becomes the last child of the original's parent.
Ref<Node> Clone(Ref<Node> node);

// Copies the node of the component, and returns the new component.
template <std::derived_from<Component> T> Ref<T> Clone(Ref<T> component, Ref<Node> parent)
{
    return Clone(component->GetNode(), parent)->template Get<T>();
}

template <std::derived_from<Component> T> Ref<T> Clone(Ref<T> component)
{
    return Clone(component->GetNode())->template Get<T>();
}

} // namespace Engine
