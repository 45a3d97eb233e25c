#pragma once

#include "engine/math/Box.h"
#include "engine/math/Quaternion.h"
#include "engine/math/Vector3.h"
#include "engine/math/Vector4.h"

#include <optional>

namespace Engine {

// A transformation from one space into another, by default the identity. `a * b` applies b first, then a.
struct Matrix {
    Vector4 columns[4] = {{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}, {0, 0, 0, 1}};

    // Scales, then rotates, then moves.
    static Matrix Compose(Vector3 position, Quaternion rotation, Vector3 scale);
    // Projections for a camera that looks along the positive z axis. Everything visible is mapped to between -1 and 1
    // on each axis.
    static Matrix Orthographic(Box view, float nearDistance, float farDistance);
    static Matrix Perspective(float verticalDegrees, float aspect, float nearDistance, float farDistance);

    // Empty when the matrix cannot be inverted, for example because it scales an axis by 0.
    std::optional<Matrix> Inverse() const;

    constexpr Vector3 Origin() const { return {columns[3].x, columns[3].y, columns[3].z}; }
    // TransformPoint() leaves out the perspective division, which Project() includes.
    Vector3 TransformPoint(Vector3 point) const;
    Vector3 TransformDirection(Vector3 direction) const;
    Vector3 Project(Vector3 point) const;
    // Projects the four corners of the box, and returns the smallest box around them.
    Box TransformBox(Box box) const;

    constexpr bool operator==(const Matrix&) const = default;
    Matrix operator*(const Matrix& first) const;
    Vector4 operator*(Vector4 vector) const;
};

} // namespace Engine
