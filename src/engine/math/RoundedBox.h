#pragma once

#include "engine/math/Box.h"

#include <limits>

namespace Engine {

struct CornerRadii {
    float topLeft = 0;
    float topRight = 0;
    float bottomRight = 0;
    float bottomLeft = 0;

    // Stands for the largest radius that fits: the shorter sides become half circles, and a square becomes a disc.
    static constexpr float Pill = std::numeric_limits<float>::max();
    static constexpr CornerRadii All(float radius) { return {radius, radius, radius, radius}; }

    bool operator==(const CornerRadii&) const = default;
};

// A rectangle with round corners. The constructor limits each radius to half the shorter side.
struct RoundedBox {
    RoundedBox() = default;
    RoundedBox(Box box, CornerRadii radii);

    // The outline moved outwards by the distance, or inwards when it is negative. Square corners stay square.
    RoundedBox Expanded(float distance) const;
    bool Contains(Vector2 point) const;

    bool operator==(const RoundedBox&) const = default;

    Box box;
    CornerRadii radii;
};

} // namespace Engine
