#pragma once

#include "engine/math/Color.h"

#include <vector>

namespace Engine {

// Colours that are spread evenly from 0 to 1. Without any colour, the gradient is white.
struct Gradient {
    std::vector<Color> stops;

    Color At(float t) const;

    bool operator==(const Gradient&) const = default;
};

} // namespace Engine
