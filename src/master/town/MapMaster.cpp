#include "master/town/MapMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<MapMaster> mapRegistration;
static const MasterRegistration<MapSpotMaster> mapSpotRegistration;
static const MasterRegistration<MapEventMaster> mapEventRegistration;

const RecordTable<MapMaster>& MapMaster::Describe()
{
    static const RecordTable<MapMaster> table{
        "MapMaster",
        {0, "Id", &MapMaster::Id},
        {1, "Name", &MapMaster::Name},
        {2, "PositionX", &MapMaster::PositionX},
        {3, "PositionY", &MapMaster::PositionY},
        {4, "ConditionsPrimaryKey", &MapMaster::ConditionsPrimaryKey, "ConditionMaster"},
        {5, "BGM", &MapMaster::BGM},
        {6, "CharacterScale", &MapMaster::CharacterScale},
        {7, "StartDate", &MapMaster::StartDate},
        {8, "EndDate", &MapMaster::EndDate},
        {9, "ADVBackgroundId", &MapMaster::ADVBackgroundId},
        {10, "ForceDefaultMap", &MapMaster::ForceDefaultMap},
        {11, "HideMapId", &MapMaster::HideMapId},
    };
    return table;
}

std::vector<const ConditionMaster*> MapMaster::Conditions() const
{
    return Follow<ConditionMaster>(ConditionsPrimaryKey);
}

const RecordTable<MapSpotMaster>& MapSpotMaster::Describe()
{
    static const RecordTable<MapSpotMaster> table{
        "MapSpotMaster",
        {0, "MapPrimaryKey", &MapSpotMaster::MapPrimaryKey, "MapMaster"},
        {1, "SpotId", &MapSpotMaster::SpotId},
        {2, "Position1X", &MapSpotMaster::Position1X},
        {3, "Position1Y", &MapSpotMaster::Position1Y},
        {4, "Position2X", &MapSpotMaster::Position2X},
        {5, "Position2Y", &MapSpotMaster::Position2Y},
        {6, "Position3X", &MapSpotMaster::Position3X},
        {7, "Position3Y", &MapSpotMaster::Position3Y},
        {8, "Position4X", &MapSpotMaster::Position4X},
        {9, "Position4Y", &MapSpotMaster::Position4Y},
        {10, "Position5X", &MapSpotMaster::Position5X},
        {11, "Position5Y", &MapSpotMaster::Position5Y},
        {12, "StartDate", &MapSpotMaster::StartDate},
        {13, "EndDate", &MapSpotMaster::EndDate},
    };
    return table;
}

const MapMaster* MapSpotMaster::Map() const
{
    return Follow<MapMaster>(MapPrimaryKey);
}

const EnumTable& DescribeEnum(MapEventType)
{
    using enum MapEventType;
    static const EnumTable table{
        {Normal, "Normal"},
        {Special, "Special"},
        {Birthday, "Birthday"},
    };
    return table;
}

const RecordTable<MapEventMaster>& MapEventMaster::Describe()
{
    static const RecordTable<MapEventMaster> table{
        "MapEventMaster",
        {0, "Id", &MapEventMaster::Id},
        {1, "MapPrimaryKey", &MapEventMaster::MapPrimaryKey, "MapMaster"},
        {2, "CharactersPrimaryKey", &MapEventMaster::CharactersPrimaryKey, "CharacterMaster"},
        {3, "Motions", &MapEventMaster::Motions},
        {4, "Directions", &MapEventMaster::Directions},
        {5, "Skins", &MapEventMaster::Skins},
        {6, "EventType", &MapEventMaster::EventType},
    };
    return table;
}

const MapMaster* MapEventMaster::Map() const
{
    return Follow<MapMaster>(MapPrimaryKey);
}

std::vector<const CharacterMaster*> MapEventMaster::Characters() const
{
    return Follow<CharacterMaster>(CharactersPrimaryKey);
}
