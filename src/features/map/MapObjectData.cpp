#include "features/map/MapObjectData.h"

#include "master/characters/CharacterMaster.h"
#include "master/town/MapMobMaster.h"
#include "master/town/MapObjectMaster.h"

namespace {

constexpr int opposite = 1;

} // namespace

MapCharacterData::MapCharacterData(const CharacterMaster* character, const MapEventMaster* event, const MapMaster* map,
                                   const MapSpotMaster* spot, std::size_t index, bool isNew)
    : Master(character),
      Event(event),
      SpotId(spot->SpotId),
      MotionId(event->Motions.at(index)),
      SkinId(event->Skins.at(index)),
      IsOpposite(event->Directions.at(index) == opposite),
      CharacterType(MapCharacterType::Normal),
      _isNew(isNew)
{
    MapId = map->Id;
    Position = spot->Positions().at(index);
    CharacterScale = map->CharacterScale;
}

MapCharacterData::MapCharacterData(const MapMobMaster* mob, const MapMaster* map)
    : Master(CharacterMaster::GetOrDefault(mob->CharacterId)),
      MobMaster(mob),
      MotionId(mob->Motion),
      SkinId(mob->Skin),
      IsOpposite(mob->Direction == opposite),
      CharacterType(Master ? MapCharacterType::Fixed : MapCharacterType::Mob)
{
    MapId = map->Id;
    Position = mob->Position();
    CharacterScale = map->CharacterScale;
}

bool MapCharacterData::IsFirstOfEvent() const
{
    return Event && Event->CharactersPrimaryKey.front() == Master->Id;
}

MapStaticObjectData::MapStaticObjectData(const MapObjectMaster* master) : Master(master)
{
    MapId = master->Spot()->MapPrimaryKey;
    Position = master->Spot()->Position();
}

AreaMapSymbolData::AreaMapSymbolData(const MapMaster* master, std::vector<std::shared_ptr<MapCharacterData>> characters)
    : Master(master), Characters(std::move(characters))
{
    MapId = master->Id;
    Position = master->Position();
}

bool AreaMapSymbolData::IsNew() const
{
    return std::ranges::any_of(Characters, &MapCharacterData::IsNew);
}
