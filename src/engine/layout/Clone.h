#pragma once

#include "engine/scene/Node.h"

namespace Engine {

// Makes a node once more from its part of the layout, as the last child of the parent. The copy takes over places,
// activity, names and the settings of the engine's components as they are now, and its inner references point into
// itself. Settings named with an underscore start as the layout sets them. What code has added is not copied, unless
// code made the node too.
Ref<Node> Clone(Ref<Node> node, Ref<Node> parent);
// Behind its siblings.
Ref<Node> Clone(Ref<Node> node);

// The same for the node of a component; gives the copy's.
template <std::derived_from<Component> T> Ref<T> Clone(Ref<T> component, Ref<Node> parent)
{
    return Clone(component->GetNode(), parent)->template Get<T>();
}

template <std::derived_from<Component> T> Ref<T> Clone(Ref<T> component)
{
    return Clone(component->GetNode())->template Get<T>();
}

} // namespace Engine
