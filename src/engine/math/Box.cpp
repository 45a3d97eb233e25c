#include "engine/math/Box.h"

#include <ostream>

namespace Engine {

Box Box::FromCorners(Vector2 one, Vector2 other)
{
    const Vector2 min = Engine::Min(one, other);
    return FromSize(min, Engine::Max(one, other) - min);
}

Vector2 Box::FractionOf(Vector2 point) const
{
    return {width != 0 ? (point.x - x) / width : 0, height != 0 ? (point.y - y) / height : 0};
}

bool Box::Contains(Vector2 point) const
{
    return point.x >= Left() && point.x < Right() && point.y >= Bottom() && point.y < Top();
}

bool Box::Contains(Box other) const
{
    return other.Left() >= Left() && other.Right() <= Right() && other.Bottom() >= Bottom() && other.Top() <= Top();
}

bool Box::Overlaps(Box other) const
{
    return !Intersection(other).IsEmpty();
}

Box Box::Intersection(Box other) const
{
    const Vector2 min = Engine::Max(Min(), other.Min());
    return FromSize(min, Engine::Max(Engine::Min(Max(), other.Max()) - min, {}));
}

Box Box::Including(Vector2 point) const
{
    return Including(FromSize(point, {}));
}

Box Box::Including(Box other) const
{
    return FromCorners(Engine::Min(Min(), other.Min()), Engine::Max(Max(), other.Max()));
}

std::ostream& operator<<(std::ostream& stream, Box box)
{
    return stream << box.Min() << " to " << box.Max();
}

} // namespace Engine
