#pragma once

#include "engine/math/Vector2.h"

namespace Engine {

// Implemented by components that decide the size of their own node. A group that places the node has the last word.
class IFitter {
public:
    // Gives the size to take instead of the present one.
    virtual Vector2 Fit(Vector2 size, Vector2 parentSize) = 0;

protected:
    ~IFitter() = default;
};

} // namespace Engine
