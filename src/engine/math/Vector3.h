#pragma once

#include "engine/math/Vector2.h"

#include <iosfwd>

namespace Engine {

// A point, a direction or a scale in space. x points to the right, y upwards, z away from the viewer. A Vector2
// converts to a Vector3 with z = 0. Two vectors are multiplied and divided component by component.
struct Vector3 {
    float x = 0;
    float y = 0;
    float z = 0;

    constexpr Vector3() = default;
    constexpr Vector3(float x, float y, float z) : x(x), y(y), z(z) {}
    constexpr Vector3(Vector2 flat, float z = 0) : x(flat.x), y(flat.y), z(z) {}

    constexpr Vector2 XY() const { return {x, y}; }
    constexpr float& operator[](int axis) { return axis == 0 ? x : axis == 1 ? y : z; }
    constexpr float operator[](int axis) const { return axis == 0 ? x : axis == 1 ? y : z; }

    float Length() const;
    constexpr float SquaredLength() const { return x * x + y * y + z * z; }
    // The zero vector stays zero.
    Vector3 Normalized() const;

    constexpr bool operator==(const Vector3&) const = default;
    constexpr Vector3 operator-() const { return {-x, -y, -z}; }
    constexpr Vector3 operator+(Vector3 other) const { return {x + other.x, y + other.y, z + other.z}; }
    constexpr Vector3 operator-(Vector3 other) const { return {x - other.x, y - other.y, z - other.z}; }
    constexpr Vector3 operator*(Vector3 other) const { return {x * other.x, y * other.y, z * other.z}; }
    constexpr Vector3 operator/(Vector3 other) const { return {x / other.x, y / other.y, z / other.z}; }
    constexpr Vector3 operator*(float factor) const { return {x * factor, y * factor, z * factor}; }
    constexpr Vector3 operator/(float divisor) const { return {x / divisor, y / divisor, z / divisor}; }
    friend constexpr Vector3 operator*(float factor, Vector3 vector) { return vector * factor; }
    constexpr Vector3& operator+=(Vector3 other) { return *this = *this + other; }
    constexpr Vector3& operator-=(Vector3 other) { return *this = *this - other; }
    constexpr Vector3& operator*=(float factor) { return *this = *this * factor; }
    constexpr Vector3& operator/=(float divisor) { return *this = *this / divisor; }
};

float Dot(Vector3 a, Vector3 b);
Vector3 Cross(Vector3 a, Vector3 b);
float Distance(Vector3 a, Vector3 b);
Vector3 Lerp(Vector3 from, Vector3 to, float t);
Vector3 LerpUnclamped(Vector3 from, Vector3 to, float t);

std::ostream& operator<<(std::ostream& stream, Vector3 vector);

} // namespace Engine
