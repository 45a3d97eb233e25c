#pragma once

#include "engine/math/Vector3.h"

namespace Engine {

// A rotation in space; none by default. A positive turn about z is counter-clockwise on the screen.
struct Quaternion {
    float x = 0;
    float y = 0;
    float z = 0;
    float w = 1;

    static Quaternion AboutAxis(Vector3 axis, float degrees);
    static Quaternion AboutZ(float degrees);
    // Turns about z first, then about x, then about y.
    static Quaternion FromEuler(Vector3 degrees);

    // Angles from -180 to 180 that FromEuler makes into this rotation.
    Vector3 ToEuler() const;
    constexpr Quaternion Inverse() const { return {-x, -y, -z, w}; }

    constexpr bool operator==(const Quaternion&) const = default;
    // The right one is applied first.
    Quaternion operator*(Quaternion first) const;
    Vector3 operator*(Vector3 vector) const;
};

// The short way round at an even pace; t is clamped to 0..1.
Quaternion Lerp(Quaternion from, Quaternion to, float t);

} // namespace Engine
