#pragma once

#include "engine/math/Vector3.h"

#include <span>

class Vector2Extensions {
public:
    // Throws std::invalid_argument when there are no vectors.
    static Vector2 Average(std::span<const Vector2> vectors);
    static Vector3 InvertScale(Vector3 a, Vector3 b) { return {a.x / b.x, a.y / b.y, a.z / b.z}; }
};
