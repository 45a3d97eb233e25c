#pragma once

#include "engine/math/Box.h"
#include "engine/math/Quaternion.h"
#include "engine/math/Vector3.h"
#include "engine/math/Vector4.h"

#include <optional>

namespace Engine {

// Takes points from one space into another; the identity by default. In a product the right one is applied first.
struct Matrix {
    Vector4 columns[4] = {{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}, {0, 0, 0, 1}};

    // Scales, then rotates, then moves.
    static Matrix Compose(Vector3 position, Quaternion rotation, Vector3 scale);
    // Projections for a viewer who looks along z. What is seen comes out between -1 and 1 on every axis.
    static Matrix Orthographic(Box view, float nearDistance, float farDistance);
    static Matrix Perspective(float verticalDegrees, float aspect, float nearDistance, float farDistance);

    // Empty when the matrix flattens space, as a scale of 0 does.
    std::optional<Matrix> Inverse() const;

    constexpr Vector3 Origin() const { return {columns[3].x, columns[3].y, columns[3].z}; }
    // Without the perspective division; Project makes it.
    Vector3 TransformPoint(Vector3 point) const;
    Vector3 TransformDirection(Vector3 direction) const;
    Vector3 Project(Vector3 point) const;
    // The smallest box around the projected corners.
    Box TransformBox(Box box) const;

    constexpr bool operator==(const Matrix&) const = default;
    Matrix operator*(const Matrix& first) const;
    Vector4 operator*(Vector4 vector) const;
};

} // namespace Engine
