#include "engine/math/Vector2.h"

#include "engine/math/Angles.h"

#include <algorithm>
#include <cmath>
#include <ostream>

namespace Engine {

float Vector2::Length() const
{
    return std::sqrt(SquaredLength());
}

Vector2 Vector2::Turned(float degrees) const
{
    const float cosine = std::cos(ToRadians(degrees));
    const float sine = std::sin(ToRadians(degrees));
    return {cosine * x - sine * y, sine * x + cosine * y};
}

float Dot(Vector2 a, Vector2 b)
{
    return a.x * b.x + a.y * b.y;
}

float Cross(Vector2 a, Vector2 b)
{
    return a.x * b.y - a.y * b.x;
}

float Distance(Vector2 a, Vector2 b)
{
    return (b - a).Length();
}

Vector2 Min(Vector2 a, Vector2 b)
{
    return {std::min(a.x, b.x), std::min(a.y, b.y)};
}

Vector2 Max(Vector2 a, Vector2 b)
{
    return {std::max(a.x, b.x), std::max(a.y, b.y)};
}

Vector2 Lerp(Vector2 from, Vector2 to, float t)
{
    return LerpUnclamped(from, to, std::clamp(t, 0.0f, 1.0f));
}

Vector2 LerpUnclamped(Vector2 from, Vector2 to, float t)
{
    return {std::lerp(from.x, to.x, t), std::lerp(from.y, to.y, t)};
}

std::ostream& operator<<(std::ostream& stream, Vector2 vector)
{
    return stream << '(' << vector.x << ", " << vector.y << ')';
}

} // namespace Engine
