#pragma once

#include "engine/math/Box.h"

#include <limits>

namespace Engine {

// How round the corners of a rectangle are, clockwise from the top left.
struct CornerRadii {
    float topLeft = 0;
    float topRight = 0;
    float bottomRight = 0;
    float bottomLeft = 0;

    // As round as the rectangle allows: a pill, or a disc.
    static constexpr float Pill = std::numeric_limits<float>::max();
    static constexpr CornerRadii All(float radius) { return {radius, radius, radius, radius}; }

    bool operator==(const CornerRadii&) const = default;
};

// A rectangle with round corners; no radius is larger than half the shorter side.
struct RoundedBox {
    RoundedBox() = default;
    RoundedBox(Box box, CornerRadii radii);

    // The outline at that distance outside, or inside when it is negative. Square corners stay square.
    RoundedBox Expanded(float distance) const;
    bool Contains(Vector2 point) const;

    bool operator==(const RoundedBox&) const = default;

    Box box;
    CornerRadii radii;
};

} // namespace Engine
