#include "engine/math/Matrix.h"

#include "engine/math/Angles.h"

#include <cmath>

namespace Engine {
namespace {

Vector4 Extend(Vector3 vector, float w)
{
    return {vector.x, vector.y, vector.z, w};
}

Vector3 DropW(Vector4 vector)
{
    return {vector.x, vector.y, vector.z};
}

} // namespace

Matrix Matrix::Compose(Vector3 position, Quaternion rotation, Vector3 scale)
{
    if (rotation == Quaternion{})
        return {{{scale.x, 0, 0, 0}, {0, scale.y, 0, 0}, {0, 0, scale.z, 0}, Extend(position, 1)}};
    return {{Extend(rotation * Vector3{scale.x, 0, 0}, 0), Extend(rotation * Vector3{0, scale.y, 0}, 0),
             Extend(rotation * Vector3{0, 0, scale.z}, 0), Extend(position, 1)}};
}

Matrix Matrix::Orthographic(Box view, float nearDistance, float farDistance)
{
    const Vector3 scale{2 / view.width, 2 / view.height, 2 / (farDistance - nearDistance)};
    const Vector3 center{view.Center(), (nearDistance + farDistance) / 2};
    return Compose(-center * scale, {}, scale);
}

Matrix Matrix::Perspective(float verticalDegrees, float aspect, float nearDistance, float farDistance)
{
    const float focalLength = 1 / std::tan(ToRadians(verticalDegrees) / 2);
    const float depth = farDistance - nearDistance;
    return {{{focalLength / aspect, 0, 0, 0},
             {0, focalLength, 0, 0},
             {0, 0, (farDistance + nearDistance) / depth, 1},
             {0, 0, -2 * farDistance * nearDistance / depth, 0}}};
}

// `a` to `d` are the columns without their last components, and `x` to `w` are these last components. The inverse is
// the adjugate divided by the determinant. Both are calculated from cross products of `a` to `d`.
std::optional<Matrix> Matrix::Inverse() const
{
    const Vector3 a = DropW(columns[0]), b = DropW(columns[1]), c = DropW(columns[2]), d = DropW(columns[3]);
    const float x = columns[0].w, y = columns[1].w, z = columns[2].w, w = columns[3].w;
    Vector3 s = Cross(a, b), t = Cross(c, d), u = a * y - b * x, v = c * w - d * z;

    const float factor = 1 / (Dot(s, v) + Dot(t, u));
    if (!std::isfinite(factor))
        return std::nullopt;
    for (Vector3* part : {&s, &t, &u, &v})
        *part *= factor;

    const Vector3 rows[] = {Cross(b, v) + t * y, Cross(v, a) - t * x, Cross(d, u) + s * w, Cross(u, c) - s * z};
    return Matrix{{{rows[0].x, rows[1].x, rows[2].x, rows[3].x},
                   {rows[0].y, rows[1].y, rows[2].y, rows[3].y},
                   {rows[0].z, rows[1].z, rows[2].z, rows[3].z},
                   {-Dot(b, t), Dot(a, t), -Dot(d, s), Dot(c, s)}}};
}

Vector3 Matrix::TransformPoint(Vector3 point) const
{
    return DropW(*this * Extend(point, 1));
}

Vector3 Matrix::TransformDirection(Vector3 direction) const
{
    return DropW(*this * Extend(direction, 0));
}

Vector3 Matrix::Project(Vector3 point) const
{
    const Vector4 projected = *this * Extend(point, 1);
    return DropW(projected) / projected.w;
}

Box Matrix::TransformBox(Box box) const
{
    return Box::FromCorners(Project(box.Min()).XY(), Project(box.Max()).XY())
        .Including(Project({box.Left(), box.Top(), 0}).XY())
        .Including(Project({box.Right(), box.Bottom(), 0}).XY());
}

Matrix Matrix::operator*(const Matrix& first) const
{
    return {{*this * first.columns[0], *this * first.columns[1], *this * first.columns[2], *this * first.columns[3]}};
}

Vector4 Matrix::operator*(Vector4 vector) const
{
    return columns[0] * vector.x + columns[1] * vector.y + columns[2] * vector.z + columns[3] * vector.w;
}

} // namespace Engine
