#include "engine/math/Quaternion.h"

#include "engine/math/Angles.h"

#include <algorithm>
#include <cmath>

namespace Engine {

Quaternion Quaternion::AboutAxis(Vector3 axis, float degrees)
{
    const float half = ToRadians(degrees) / 2;
    const Vector3 scaled = axis.Normalized() * std::sin(half);
    return {scaled.x, scaled.y, scaled.z, std::cos(half)};
}

Quaternion Quaternion::AboutZ(float degrees)
{
    return AboutAxis({0, 0, 1}, degrees);
}

Quaternion Quaternion::FromEuler(Vector3 degrees)
{
    return AboutAxis({0, 1, 0}, degrees.y) * AboutAxis({1, 0, 0}, degrees.x) * AboutZ(degrees.z);
}

Vector3 Quaternion::ToEuler() const
{
    const float sineX = 2 * (w * x - y * z);
    // At 90 degrees up or down, a turn about z does the same as one about y (gimbal lock). So the whole turn is
    // returned as y, and z is 0.
    if (std::abs(sineX) > 0.99999f)
        return {std::copysign(90.0f, sineX), ToDegrees(std::atan2(2 * (w * y - x * z), 1 - 2 * (y * y + z * z))), 0};
    return {ToDegrees(std::asin(sineX)), ToDegrees(std::atan2(2 * (x * z + w * y), 1 - 2 * (x * x + y * y))),
            ToDegrees(std::atan2(2 * (x * y + w * z), 1 - 2 * (x * x + z * z)))};
}

Quaternion Quaternion::operator*(Quaternion first) const
{
    const Vector3 axis{x, y, z};
    const Vector3 firstAxis{first.x, first.y, first.z};
    const Vector3 product = firstAxis * w + axis * first.w + Cross(axis, firstAxis);
    return {product.x, product.y, product.z, w * first.w - Dot(axis, firstAxis)};
}

Vector3 Quaternion::operator*(Vector3 vector) const
{
    const Vector3 axis{x, y, z};
    const Vector3 across = Cross(axis, vector) * 2;
    return vector + across * w + Cross(axis, across);
}

Quaternion Lerp(Quaternion from, Quaternion to, float t)
{
    const Quaternion difference = from.Inverse() * to;
    const Vector3 axis = Vector3{difference.x, difference.y, difference.z} * (difference.w < 0 ? -1.0f : 1.0f);
    const float degrees = ToDegrees(2 * std::atan2(axis.Length(), std::abs(difference.w)));
    return from * Quaternion::AboutAxis(axis, degrees * std::clamp(t, 0.0f, 1.0f));
}

} // namespace Engine
