#pragma once

#include "engine/math/Vector2.h"
#include "engine/scene/Node.h"

#include <optional>

namespace Engine {

// The topmost element that catches a touch at the screen point; null when there is none.
Ref<Node> ElementAt(Vector2 screenPoint);

// A screen point at which a touch lands on the node or below it; empty when it is hidden, covered or off the screen.
std::optional<Vector2> ReachablePoint(const Node& node);

// The enabled component with that interface on the node, else on the nearest node above that has one.
template <class Handler> Ref<Handler> HandlerFrom(Ref<Node> node)
{
    for (; node; node = node->Parent())
        for (Component* component : node->ComponentList())
            if (auto* handler = dynamic_cast<Handler*>(component); handler && component->IsActiveAndEnabled())
                return handler;
    return nullptr;
}

} // namespace Engine
