#include "master/town/MapObjectMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<MapObjectSpotMaster> mapObjectSpotRegistration;
static const MasterRegistration<MapObjectMaster> mapObjectRegistration;

const EnumTable& DescribeEnum(MapObjectType)
{
    using enum MapObjectType;
    static const EnumTable table{
        {Prefab, "Prefab"},
        {Image, "Image"},
        {Movie, "Movie"},
    };
    return table;
}

const RecordTable<MapObjectSpotMaster>& MapObjectSpotMaster::Describe()
{
    static const RecordTable<MapObjectSpotMaster> table{
        "MapObjectSpotMaster",
        {0, "Id", &MapObjectSpotMaster::Id},
        {1, "MapPrimaryKey", &MapObjectSpotMaster::MapPrimaryKey, "MapMaster"},
        {2, "PositionX", &MapObjectSpotMaster::PositionX},
        {3, "PositionY", &MapObjectSpotMaster::PositionY},
        {4, "ObjectType", &MapObjectSpotMaster::ObjectType},
    };
    return table;
}

const MapMaster* MapObjectSpotMaster::Map() const
{
    return Follow<MapMaster>(MapPrimaryKey);
}

const RecordTable<MapObjectMaster>& MapObjectMaster::Describe()
{
    static const RecordTable<MapObjectMaster> table{
        "MapObjectMaster",
        {0, "Id", &MapObjectMaster::Id},
        {1, "SpotPrimaryKey", &MapObjectMaster::SpotPrimaryKey, "MapObjectSpotMaster"},
        {2, "FileName", &MapObjectMaster::FileName},
        {3, "RandomWeight", &MapObjectMaster::RandomWeight},
        {4, "StartDate", &MapObjectMaster::StartDate},
        {5, "EndDate", &MapObjectMaster::EndDate},
        {6, "ButtonText1", &MapObjectMaster::ButtonText1},
        {7, "ButtonHref1", &MapObjectMaster::ButtonHref1},
        {8, "ButtonText2", &MapObjectMaster::ButtonText2},
        {9, "ButtonHref2", &MapObjectMaster::ButtonHref2},
        {10, "ButtonText3", &MapObjectMaster::ButtonText3},
        {11, "ButtonHref3", &MapObjectMaster::ButtonHref3},
    };
    return table;
}

const MapObjectSpotMaster* MapObjectMaster::Spot() const
{
    return Follow<MapObjectSpotMaster>(SpotPrimaryKey);
}

std::vector<std::pair<std::string, std::string>> MapObjectMaster::GetButtonInfos() const
{
    std::vector<std::pair<std::string, std::string>> buttons{
        {ButtonText1, ButtonHref1},
        {ButtonText2, ButtonHref2},
        {ButtonText3, ButtonHref3},
    };
    std::erase_if(buttons, [](const auto& button) { return button.first.empty(); });
    return buttons;
}
