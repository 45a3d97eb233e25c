#pragma once

#include "master/IConditionalMaster.h"
#include "master/MasterBase.h"
#include "master/characters/CharacterMaster.h"
#include "shared/ClientTypes.h"

// An area of the town.
struct MapMaster : MasterBase<int, MapMaster> {
    int Id = 0;
    std::string Name;
    int PositionX = 0;
    int PositionY = 0;
    std::vector<int> ConditionsPrimaryKey;
    std::string BGM;
    float CharacterScale = 0;
    Date StartDate;
    Date EndDate;
    int ADVBackgroundId = 0;
    bool ForceDefaultMap = false;
    int HideMapId = 0; // the id of an area that is hidden as long as this area is available

    std::vector<const ConditionMaster*> Conditions() const;

    bool IsAvailable(int eventPoint = 0) const { return IConditionalMasterExtensions::IsAvailable(this, eventPoint); }

    // Only the client has this function.
    Vector2 Position() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<MapMaster>& Describe();
};

// A place on a map where characters can stand together, with a position for each of up to five characters. The first
// position that is (0, 0) and all positions after it are unused.
struct MapSpotMaster : MasterBase<std::tuple<int, int>, MapSpotMaster> {
    int MapPrimaryKey = 0;
    int SpotId = 0;
    int Position1X = 0;
    int Position1Y = 0;
    int Position2X = 0;
    int Position2Y = 0;
    int Position3X = 0;
    int Position3Y = 0;
    int Position4X = 0;
    int Position4Y = 0;
    int Position5X = 0;
    int Position5Y = 0;
    Date StartDate;
    Date EndDate;

    const MapMaster* Map() const;

    // Only the client has this function.
    std::vector<Vector2> Positions() const;

    std::tuple<int, int> PrimaryKey() const { return {MapPrimaryKey, SpotId}; }
    static const RecordTable<MapSpotMaster>& Describe();
};

enum class MapEventType { Normal, Special, Birthday };
const EnumTable& DescribeEnum(MapEventType);

// A scene that players can find in the town. It has the same Id as its episode. If MapPrimaryKey is 0, the scene can be
// in any area.
struct MapEventMaster : MasterBase<int, MapEventMaster> {
    int Id = 0;
    int MapPrimaryKey = 0;
    std::vector<int> CharactersPrimaryKey;
    std::vector<int> Motions;
    std::vector<int> Directions; // 1: the character is mirrored
    std::vector<int> Skins;
    MapEventType EventType{};

    const MapMaster* Map() const;
    std::vector<const CharacterMaster*> Characters() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<MapEventMaster>& Describe();
};
