#pragma once

#include "engine/math/Vector2.h"

namespace Engine {

// One distance for each side of a rectangle, in the order in which layouts write the four numbers.
struct Margins {
    float left = 0;
    float top = 0;
    float right = 0;
    float bottom = 0;

    static constexpr Margins All(float distance) { return {distance, distance, distance, distance}; }

    constexpr float Horizontal() const { return left + right; }
    constexpr float Vertical() const { return top + bottom; }
    constexpr Vector2 Total() const { return {Horizontal(), Vertical()}; }

    constexpr bool operator==(const Margins&) const = default;
    constexpr Margins operator*(float factor) const
    {
        return {left * factor, top * factor, right * factor, bottom * factor};
    }
};

} // namespace Engine
