#pragma once

#include "engine/math/Vector2.h"

namespace Engine {

// Implemented by components that decide the size of their own node. When a LayoutGroup places the node, the group has
// the final decision.
class IFitter {
public:
    // Returns the new size of the node. `size` is the present one.
    virtual Vector2 Fit(Vector2 size, Vector2 parentSize) = 0;

protected:
    ~IFitter() = default;
};

} // namespace Engine
