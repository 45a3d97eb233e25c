#include "engine/math/Vector3.h"

#include <algorithm>
#include <cmath>
#include <ostream>

namespace Engine {

float Vector3::Length() const
{
    return std::sqrt(SquaredLength());
}

Vector3 Vector3::Normalized() const
{
    const float length = Length();
    return length > 0 ? *this / length : Vector3{};
}

float Dot(Vector3 a, Vector3 b)
{
    return a.x * b.x + a.y * b.y + a.z * b.z;
}

Vector3 Cross(Vector3 a, Vector3 b)
{
    return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}

float Distance(Vector3 a, Vector3 b)
{
    return (b - a).Length();
}

Vector3 Lerp(Vector3 from, Vector3 to, float t)
{
    return LerpUnclamped(from, to, std::clamp(t, 0.0f, 1.0f));
}

Vector3 LerpUnclamped(Vector3 from, Vector3 to, float t)
{
    return {LerpUnclamped(from.XY(), to.XY(), t), std::lerp(from.z, to.z, t)};
}

std::ostream& operator<<(std::ostream& stream, Vector3 vector)
{
    return stream << '(' << vector.x << ", " << vector.y << ", " << vector.z << ')';
}

} // namespace Engine
