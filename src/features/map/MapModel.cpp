#include "features/map/MapModel.h"

#include "app/home/HomeNews.h"
#include "features/map/MapEpisodes.h"
#include "framework/PerLogin.h"
#include "master/MasterLoader.h"
#include "master/RecurringDate.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/town/MapMaster.h"
#include "master/town/MapMobMaster.h"
#include "master/town/MapObjectMaster.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/logic/WeightRandomTable.h"

#include <numeric>

using Characters = std::vector<std::shared_ptr<MapCharacterData>>;

namespace {

// When a map opens, the middle of the screen is this far above the place where the characters stand, so that there is
// some space over their heads. In pixels of the map.
constexpr float startAxisYOffset = 280;

PerLogin<std::shared_ptr<MapModel>> instance;

const HomeNews newStories(HomeButton::Map, [] { return MapModel::Instance()->HasNew(); });

bool IsBirthday(const EpisodeMaster* episode)
{
    const MapEventMaster* event = MapEventMaster::GetOrDefault(episode->Id);
    return event && event->EventType == MapEventType::Birthday;
}

// Returns the first character with a new story, or a random one if there is none.
const MapCharacterData& ChooseWhomToVisit(const Characters& characters)
{
    const auto withNews = std::ranges::find_if(characters, &MapCharacterData::IsNew);
    return withNews != characters.end() ? **withNews
                                        : *characters[Random::Shared().Int(0, static_cast<int>(characters.size()))];
}

// Chooses one of a place's objects at random, by their weights. If all weights are 0, it chooses the first.
const MapObjectMaster* DrawObject(const std::vector<const MapObjectMaster*>& rows)
{
    const auto table = Shared::Logic::WeightRandomTableExtensions::CreateWeightRandomTable(
        rows, std::identity(), &MapObjectMaster::RandomWeight);
    return table.TotalWeight() > 0 ? table.Get(Random::Shared()) : rows.front();
}

// Returns the next time at which one of these rows begins or ends, or `soonest` if that is earlier.
template <class Row> Date NextChange(const std::vector<const Row*>& rows, Date now, Date soonest)
{
    for (const Row* row : rows)
        for (const Date date : {row->StartDate, row->EndDate})
            if (date > now)
                soonest = DateTimeHelper::Min(soonest, date);
    return soonest;
}

Date FindNextUpdateDate()
{
    const Date now = DateTimeHelper::Now();
    const auto birthdays = EpisodeMaster::Where([](const EpisodeMaster* episode) {
        return episode->Category == EpisodeCategory::Map && IsBirthday(episode) && IsOpenToPlayer(episode);
    });
    Date soonest = NextChange(MapObjectMaster::GetList(), now, Date::Max());
    soonest = NextChange(MapMaster::GetList(), now, soonest);
    soonest = NextChange(birthdays, now, soonest);
    return NextChange(MapMobMaster::GetList(), now, soonest);
}

// Returns the week for which the tables give the dates of recurring maps. If a map comes back in a later week, the
// tables do not have the new dates yet, so FindNextUpdateDate() cannot foresee them. Instead, NeedsUpdateMap() checks
// whether this function still returns the same week as when the town was created.
int WeekOfTurns()
{
    return RecurringDate::WeekOf(Orvel::AssetManagement::MasterLoader::DateOfTurns());
}

} // namespace

std::shared_ptr<MapModel> MapModel::Instance()
{
    if (!*instance)
        *instance = std::make_shared<MapModel>();
    return *instance;
}

void MapModel::DeleteInstance()
{
    instance->reset();
}

MapModel::MapModel()
{
    CreateMasterCache();
    _characterDataArray = PlaceMapEvents(OpenMapEpisodes(), _mapMasters);
    const int startMap = ChooseStartMap();
    PlaceCrowd();
    ChangeMapId(startMap);
    PlaceObjects();
    _nextUpdateDate = FindNextUpdateDate();
    _week = WeekOfTurns();
}

void MapModel::CreateMasterCache()
{
    _isBirthDay = std::ranges::any_of(OpenMapEpisodes(), IsBirthday);

    const auto open = MapMaster::Where([this](const MapMaster* map) {
        return (map->IsValidTerm() && IsOpenToPlayer(map)) || (_isBirthDay && map->Id == BirthdayCafeMapId);
    });
    // Each map in `open` hides the map that its HideMapId names. A map does so even if it is hidden itself.
    _mapMasters = open;
    std::erase_if(_mapMasters, [&](const MapMaster* map) {
        return std::ranges::find(open, map->Id, &MapMaster::HideMapId) != open.end();
    });
}

int MapModel::ChooseStartMap() const
{
    if (NeedsForceBirthdayMap())
        return BirthdayCafeMapId;
    if (const auto forced = std::ranges::find_if(_mapMasters, &MapMaster::ForceDefaultMap); forced != _mapMasters.end())
        return (*forced)->Id;
    if (!_characterDataArray.empty())
        return ChooseWhomToVisit(_characterDataArray).MapId;
    return _mapMasters.empty() ? 0 : _mapMasters.front()->Id;
}

void MapModel::PlaceCrowd()
{
    for (const MapMobMaster* mob : MapMobMaster::Where([](const MapMobMaster* row) { return row->IsValidTerm(); })) {
        if (const MapMaster* map = FindListedMap(mob->MapPrimaryKey))
            _characterDataArray.push_back(std::make_shared<MapCharacterData>(mob, map));
    }
}

void MapModel::PlaceObjects()
{
    std::vector<std::pair<int, std::vector<const MapObjectMaster*>>> rowsOfSpots;
    for (const MapObjectMaster* row :
         MapObjectMaster::Where([](const MapObjectMaster* row) { return row->IsValidTerm(); })) {
        if (!MapObjectSpotMaster::GetOrDefault(row->SpotPrimaryKey)) {
            LOG_ERROR("The map object {} is not shown, because its spot does not exist", row->Id);
            continue;
        }
        auto spot = std::ranges::find(rowsOfSpots, row->SpotPrimaryKey, [](const auto& entry) { return entry.first; });
        if (spot == rowsOfSpots.end())
            spot = rowsOfSpots.insert(spot, {row->SpotPrimaryKey, {}});
        spot->second.push_back(row);
    }
    for (const auto& [spotId, rows] : rowsOfSpots)
        _objectDataArray.push_back(std::make_shared<MapStaticObjectData>(DrawObject(rows)));
}

const MapMaster* MapModel::FindListedMap(int mapId) const
{
    const auto map = std::ranges::find(_mapMasters, mapId, &MapMaster::Id);
    return map == _mapMasters.end() ? nullptr : *map;
}

bool MapModel::HasNew() const
{
    return std::ranges::any_of(_characterDataArray, &MapCharacterData::IsNew);
}

int MapModel::NewCount() const
{
    // When several characters tell a story together, only the last of them is marked as new. So this counts stories,
    // not characters.
    return static_cast<int>(std::ranges::count_if(_characterDataArray, &MapCharacterData::IsNew));
}

bool MapModel::NeedsForceDefaultMap() const
{
    return std::ranges::any_of(_mapMasters, &MapMaster::ForceDefaultMap);
}

bool MapModel::NeedsForceBirthdayMap() const
{
    return std::ranges::any_of(_characterDataArray, [](const auto& character) {
        return character->IsNew() && character->MapId == BirthdayCafeMapId;
    });
}

bool MapModel::NeedsUpdateMap() const
{
    return _nextUpdateDate < DateTimeHelper::Now() || _week != WeekOfTurns();
}

Characters MapModel::GetAllCharacterData() const
{
    Characters characters = _characterDataArray;
    std::erase_if(characters, [this](const auto& character) { return character->MapId != CurrentMapId; });
    return characters;
}

Characters MapModel::GetNormalCharacterData() const
{
    return NormalCharactersOn(CurrentMapId);
}

Characters MapModel::NormalCharactersOn(int mapId) const
{
    Characters characters = _characterDataArray;
    std::erase_if(characters, [mapId](const auto& character) {
        return character->MapId != mapId || !character->IsNormalCharacter();
    });
    return characters;
}

std::vector<std::shared_ptr<MapStaticObjectData>> MapModel::GetObjectData() const
{
    auto objects = _objectDataArray;
    std::erase_if(objects, [this](const auto& object) { return object->MapId != CurrentMapId; });
    return objects;
}

std::vector<std::shared_ptr<AreaMapSymbolData>> MapModel::GetSymbolData() const
{
    std::vector<std::shared_ptr<AreaMapSymbolData>> symbols;
    for (const MapMaster* map : _mapMasters)
        symbols.push_back(std::make_shared<AreaMapSymbolData>(map, NormalCharactersOn(map->Id)));
    return symbols;
}

void MapModel::SetReadInSpot(int spotId)
{
    for (const auto& character : _characterDataArray)
        if (character->MapId == CurrentMapId && character->SpotId == spotId)
            character->SetRead();
}

void MapModel::ChangeMapId(int mapId)
{
    CurrentMapId = mapId;
    const Characters characters = NormalCharactersOn(mapId);
    if (characters.empty())
        return;
    const auto withNews = std::ranges::find_if(characters, &MapCharacterData::IsNew);
    const MapCharacterData& target = withNews == characters.end() ? *characters.front() : **withNews;
    const MapSpotMaster* spot = MapSpotMaster::GetOrDefault({mapId, target.SpotId});
    if (!spot)
        return;
    const std::vector<Vector2> positions = spot->Positions();
    const Vector2 sum = std::accumulate(positions.begin(), positions.end(), Vector2());
    StartAxis = sum / static_cast<float>(positions.size()) + Vector2{0, startAxisYOffset};
}
