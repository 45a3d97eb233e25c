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

    // Returns three angles from -180 to 180 degrees. FromEuler() makes the same rotation from them.
    Vector3 ToEuler() const;
    constexpr Quaternion Inverse() const { return {-x, -y, -z, w}; }

    constexpr bool operator==(const Quaternion&) const = default;
    // `a * b` applies b first, then a.
    Quaternion operator*(Quaternion first) const;
    Vector3 operator*(Vector3 vector) const;
};

// Returns a rotation between the two, on the shorter way from one to the other. t is clamped to 0..1.
Quaternion Lerp(Quaternion from, Quaternion to, float t);

} // namespace Engine
