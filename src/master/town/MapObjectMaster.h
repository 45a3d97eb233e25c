#pragma once

#include "master/MasterBase.h"
#include "master/town/MapMaster.h"

enum class MapObjectType { Prefab, Image, Movie };
const EnumTable& DescribeEnum(MapObjectType);

// A place in an area where an object can stand.
struct MapObjectSpotMaster : MasterBase<int, MapObjectSpotMaster> {
    int Id = 0;
    int MapPrimaryKey = 0;
    int PositionX = 0;
    int PositionY = 0;
    MapObjectType ObjectType{};

    const MapMaster* Map() const;

    // Only the client has this function.
    Vector2 Position() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<MapObjectSpotMaster>& Describe();
};

struct MapObjectMaster : MasterBase<int, MapObjectMaster> {
    int Id = 0;
    int SpotPrimaryKey = 0;
    std::string FileName;
    int RandomWeight = 0;
    Date StartDate;
    Date EndDate;
    std::string ButtonText1;
    std::string ButtonHref1;
    std::string ButtonText2;
    std::string ButtonHref2;
    std::string ButtonText3;
    std::string ButtonHref3;

    const MapObjectSpotMaster* Spot() const;

    // The text and the link of each button that has a text.
    std::vector<std::pair<std::string, std::string>> GetButtonInfos() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<MapObjectMaster>& Describe();
};
