#include "engine/math/Vector2.h"
#include "engine/math/Vector3.h"
#include "master/town/MapMaster.h"
#include "master/town/MapMobMaster.h"
#include "master/town/MapObjectMaster.h"

static Vector2 PointAt(int x, int y)
{
    return {static_cast<float>(x), static_cast<float>(y)};
}

// Returns the used slots of a row. Rows have five slots for points, and the first slot with (0, 0) ends the list.
static std::vector<Vector2> UsedPoints(std::vector<Vector2> slots)
{
    slots.erase(std::ranges::find(slots, Vector2()), slots.end());
    return slots;
}

Vector2 MapMaster::Position() const
{
    return PointAt(PositionX, PositionY);
}

std::vector<Vector2> MapSpotMaster::Positions() const
{
    return UsedPoints({
        PointAt(Position1X, Position1Y),
        PointAt(Position2X, Position2Y),
        PointAt(Position3X, Position3Y),
        PointAt(Position4X, Position4Y),
        PointAt(Position5X, Position5Y),
    });
}

Vector2 MapMobMaster::Position() const
{
    return PointAt(PositionX, PositionY);
}

std::vector<Vector3> MapMobMaster::WayPoints() const
{
    const std::vector<Vector2> further = UsedPoints({
        PointAt(WayPoint1X, WayPoint1Y),
        PointAt(WayPoint2X, WayPoint2Y),
        PointAt(WayPoint3X, WayPoint3Y),
        PointAt(WayPoint4X, WayPoint4Y),
        PointAt(WayPoint5X, WayPoint5Y),
    });
    std::vector<Vector3> path{Position()};
    path.insert(path.end(), further.begin(), further.end());
    return path;
}

Vector2 MapObjectSpotMaster::Position() const
{
    return PointAt(PositionX, PositionY);
}
