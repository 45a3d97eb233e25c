#include "master/town/MapMobMaster.h"

#include "core/Format.h"
#include "core/Random.h"
#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/characters/AppearanceMasters.h"
#include "shared/helpers/Collections.h"

static const MasterRegistration<MapMobMaster> mapMobRegistration;

const EnumTable& DescribeEnum(MobMovingPattern)
{
    using enum MobMovingPattern;
    static const EnumTable table{
        {Fixed, "Fixed"},
        {OneWay, "OneWay"},
        {Loop, "Loop"},
    };
    return table;
}

const RecordTable<MapMobMaster>& MapMobMaster::Describe()
{
    static const RecordTable<MapMobMaster> table{
        "MapMobMaster",
        {0, "Id", &MapMobMaster::Id},
        {1, "MapPrimaryKey", &MapMobMaster::MapPrimaryKey, "MapMaster"},
        {2, "PositionX", &MapMobMaster::PositionX},
        {3, "PositionY", &MapMobMaster::PositionY},
        {4, "Motion", &MapMobMaster::Motion},
        {5, "Direction", &MapMobMaster::Direction},
        {6, "Skin", &MapMobMaster::Skin},
        {7, "MovingPattern", &MapMobMaster::MovingPattern},
        {8, "MovingDuration", &MapMobMaster::MovingDuration},
        {9, "DelaySeconds", &MapMobMaster::DelaySeconds},
        {10, "WayPoint1X", &MapMobMaster::WayPoint1X},
        {11, "WayPoint1Y", &MapMobMaster::WayPoint1Y},
        {12, "WayPoint2X", &MapMobMaster::WayPoint2X},
        {13, "WayPoint2Y", &MapMobMaster::WayPoint2Y},
        {14, "WayPoint3X", &MapMobMaster::WayPoint3X},
        {15, "WayPoint3Y", &MapMobMaster::WayPoint3Y},
        {16, "WayPoint4X", &MapMobMaster::WayPoint4X},
        {17, "WayPoint4Y", &MapMobMaster::WayPoint4Y},
        {18, "WayPoint5X", &MapMobMaster::WayPoint5X},
        {19, "WayPoint5Y", &MapMobMaster::WayPoint5Y},
        {20, "CharacterId", &MapMobMaster::CharacterId},
        {21, "StartDate", &MapMobMaster::StartDate},
        {22, "EndDate", &MapMobMaster::EndDate},
    };
    return table;
}

const MapMaster* MapMobMaster::Map() const
{
    return Follow<MapMaster>(MapPrimaryKey);
}

const std::vector<std::string>& MapMobMaster::Parts() const
{
    if (CachedParts.empty())
        GenerateMobParts();
    return CachedParts;
}

std::vector<std::string> MapMobMaster::CreateMobPartsNames() const
{
    constexpr int FaceCount = 3;
    constexpr int HairCount = 20;
    const auto name = [](const char* part, int variant) { return Format("spine_mob_{0}_{1:00}", part, variant); };

    const std::vector<int> bodies = MobBodyVariantMaster::GetVariants(Skin);
    return {
        name("body", bodies.empty() ? 1 : Orvel::Extensions::RandomOrDefault(bodies)),
        name("face", 1 + Random::Shared().Int(0, FaceCount)),
        name("hair", 1 + Random::Shared().Int(0, HairCount)),
    };
}
