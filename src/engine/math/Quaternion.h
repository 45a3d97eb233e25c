#pragma once

#include "engine/math/Vector3.h"

namespace Engine {

// A rotation in space. By default it rotates nothing. A positive angle about z turns counter-clockwise on the screen.
struct Quaternion {
    float x = 0;
    float y = 0;
    float z = 0;
    float w = 1;

    static Quaternion AboutAxis(Vector3 axis, float degrees);
    static Quaternion AboutZ(float degrees);
    // Turns about z first, then about x, then about y.
    static Quaternion FromEuler(Vector3 degrees);

    // Returns angles from -180 to 180 degrees, from which FromEuler() makes this rotation again.
    Vector3 ToEuler() const;
    constexpr Quaternion Inverse() const { return {-x, -y, -z, w}; }

    constexpr bool operator==(const Quaternion&) const = default;
    // `a * b` applies b first, then a.
    Quaternion operator*(Quaternion first) const;
    Vector3 operator*(Vector3 vector) const;
};

// Rotates from one to the other the shorter way round, at constant speed. t is clamped to 0..1.
Quaternion Lerp(Quaternion from, Quaternion to, float t);

} // namespace Engine
