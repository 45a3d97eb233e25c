#pragma once

#include "master/MasterBase.h"
#include "master/town/MapMaster.h"

enum class MobMovingPattern { Fixed, OneWay, Loop };
const EnumTable& DescribeEnum(MobMovingPattern);

// A passer-by in the background of an area. The path ends before the first way point that is (0, 0).
struct MapMobMaster : MasterBase<int, MapMobMaster> {
    int Id = 0;
    int MapPrimaryKey = 0;
    int PositionX = 0;
    int PositionY = 0;
    int Motion = 0;
    int Direction = 0; // 1: the figure is mirrored
    int Skin = 0;
    MobMovingPattern MovingPattern{};
    float MovingDuration = 0;
    float DelaySeconds = 0;
    int WayPoint1X = 0;
    int WayPoint1Y = 0;
    int WayPoint2X = 0;
    int WayPoint2Y = 0;
    int WayPoint3X = 0;
    int WayPoint3Y = 0;
    int WayPoint4X = 0;
    int WayPoint4Y = 0;
    int WayPoint5X = 0;
    int WayPoint5Y = 0;
    int CharacterId = 0; // the character to show; if no character has this id, a nameless passer-by is shown
    Date StartDate;
    Date EndDate;

    const MapMaster* Map() const;

    // The names of the body, the face and the hair of a nameless passer-by. The first call chooses them at random.
    // After that, only GenerateMobParts() changes them.
    const std::vector<std::string>& Parts() const;
    void GenerateMobParts() const { CachedParts = CreateMobPartsNames(); }
    std::vector<std::string> CreateMobPartsNames() const;

    // Only the client has Position() and WayPoints().
    Vector2 Position() const;
    // The whole path, which begins at Position().
    std::vector<Vector3> WayPoints() const;

    mutable std::vector<std::string> CachedParts; // a cache for Parts(); call that function instead

    int PrimaryKey() const { return Id; }
    static const RecordTable<MapMobMaster>& Describe();
};
