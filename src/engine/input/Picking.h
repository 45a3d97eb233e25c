#pragma once

#include "engine/math/Vector2.h"
#include "engine/scene/Node.h"

#include <optional>

namespace Engine {

// The topmost element that catches a touch at the screen point; null when there is none.
Ref<Node> ElementAt(Vector2 screenPoint);

// A screen point at which a touch lands on the node or on anything inside it. Empty when the node is hidden, covered or
// off the screen.
std::optional<Vector2> ReachablePoint(const Node& node);

// Returns the enabled component that implements Handler, on the node itself or else on its nearest ancestor that has
// one. Null when there is none.
template <class Handler> Ref<Handler> HandlerFrom(Ref<Node> node)
{
    for (; node; node = node->Parent())
        for (Component* component : node->ComponentList())
            if (auto* handler = dynamic_cast<Handler*>(component); handler && component->IsActiveAndEnabled())
                return handler;
    return nullptr;
}

} // namespace Engine
