#pragma once

namespace Engine {

// Four numbers, for example a shader parameter, or a point before the perspective division.
struct Vector4 {
    float x = 0;
    float y = 0;
    float z = 0;
    float w = 0;

    constexpr bool operator==(const Vector4&) const = default;
    constexpr Vector4 operator+(Vector4 other) const { return {x + other.x, y + other.y, z + other.z, w + other.w}; }
    constexpr Vector4 operator-(Vector4 other) const { return {x - other.x, y - other.y, z - other.z, w - other.w}; }
    constexpr Vector4 operator*(float factor) const { return {x * factor, y * factor, z * factor, w * factor}; }
};

} // namespace Engine
