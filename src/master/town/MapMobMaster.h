#pragma once

#include "master/MasterBase.h"
#include "master/town/MapMaster.h"

enum class MobMovingPattern { Fixed, OneWay, Loop };
const EnumTable& DescribeEnum(MobMovingPattern);

// Somebody in the background of a map. The first way point at (0, 0) ends their path.
struct MapMobMaster : MasterBase<int, MapMobMaster> {
    int Id = 0;
    int MapPrimaryKey = 0;
    int PositionX = 0;
    int PositionY = 0;
    int Motion = 0;
    int Direction = 0; // 1: mirrored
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
    int CharacterId = 0; // when there is no such character, one of the crowd
    Date StartDate;
    Date EndDate;

    const MapMaster* Map() const;

    // The names of body, face and hair of one of the crowd. They are drawn once, and stay until GenerateMobParts.
    const std::vector<std::string>& Parts() const;
    void GenerateMobParts() const { CachedParts = CreateMobPartsNames(); }
    std::vector<std::string> CreateMobPartsNames() const;

    // Client only.
    Vector2 Position() const;
    // Their path, which begins at their position.
    std::vector<Vector3> WayPoints() const;

    mutable std::vector<std::string> CachedParts; // read it through Parts()

    int PrimaryKey() const { return Id; }
    static const RecordTable<MapMobMaster>& Describe();
};
