#pragma once

#include "engine/math/Color.h"

#include <vector>

namespace Engine {

// Colours at equal distances, from the first at 0 to the last at 1. Without any colour, the gradient is white.
struct Gradient {
    std::vector<Color> stops;

    Color At(float t) const;

    bool operator==(const Gradient&) const = default;
};

} // namespace Engine
