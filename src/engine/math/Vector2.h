#pragma once

#include <iosfwd>

namespace Engine {

// A point, a direction or a size in the plane. y points upwards. Two vectors are multiplied and divided component by
// component.
struct Vector2 {
    float x = 0;
    float y = 0;

    constexpr float& operator[](int axis) { return axis == 0 ? x : y; }
    constexpr float operator[](int axis) const { return axis == 0 ? x : y; }

    float Length() const;
    constexpr float SquaredLength() const { return x * x + y * y; }
    // Returns the vector after a counter-clockwise turn about the origin.
    Vector2 Turned(float degrees) const;

    constexpr bool operator==(const Vector2&) const = default;
    constexpr Vector2 operator-() const { return {-x, -y}; }
    constexpr Vector2 operator+(Vector2 other) const { return {x + other.x, y + other.y}; }
    constexpr Vector2 operator-(Vector2 other) const { return {x - other.x, y - other.y}; }
    constexpr Vector2 operator*(Vector2 other) const { return {x * other.x, y * other.y}; }
    constexpr Vector2 operator/(Vector2 other) const { return {x / other.x, y / other.y}; }
    constexpr Vector2 operator*(float factor) const { return {x * factor, y * factor}; }
    constexpr Vector2 operator/(float divisor) const { return {x / divisor, y / divisor}; }
    friend constexpr Vector2 operator*(float factor, Vector2 vector) { return vector * factor; }
    constexpr Vector2& operator+=(Vector2 other) { return *this = *this + other; }
    constexpr Vector2& operator-=(Vector2 other) { return *this = *this - other; }
    constexpr Vector2& operator*=(float factor) { return *this = *this * factor; }
    constexpr Vector2& operator/=(float divisor) { return *this = *this / divisor; }
};

float Dot(Vector2 a, Vector2 b);
// Positive when b lies counter-clockwise from a.
float Cross(Vector2 a, Vector2 b);
float Distance(Vector2 a, Vector2 b);
Vector2 Min(Vector2 a, Vector2 b);
Vector2 Max(Vector2 a, Vector2 b);
Vector2 Lerp(Vector2 from, Vector2 to, float t);
Vector2 LerpUnclamped(Vector2 from, Vector2 to, float t);

std::ostream& operator<<(std::ostream& stream, Vector2 vector);

} // namespace Engine
