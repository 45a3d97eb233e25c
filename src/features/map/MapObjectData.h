#pragma once

#include "engine/layout/Template.h"
#include "engine/math/Vector2.h"

struct CharacterMaster;
struct MapEventMaster;
struct MapMaster;
struct MapMobMaster;
struct MapObjectMaster;
struct MapSpotMaster;
class MapStaticObject;

// What a map needs to know to put something on it. The map's screen and the town's model share it.
struct IMapObjectData {
    virtual ~IMapObjectData() = default;

    int MapId = 0;
    Vector2 Position;         // in pixels from the map's lower left corner
    float CharacterScale = 1; // what is drawn is scaled by it, when it is above 0

    virtual bool IsNew() const { return false; }
};

enum class MapCharacterType {
    Normal, // has a story to tell
    Fixed,  // stands about, and is somebody
    Mob,    // one of the crowd
};

// Somebody who stands or walks on a map.
class MapCharacterData : public IMapObjectData {
public:
    // The character at this index of an event, which takes place on that spot of the map.
    MapCharacterData(const CharacterMaster* character, const MapEventMaster* event, const MapMaster* map,
                     const MapSpotMaster* spot, std::size_t index, bool isNew);
    MapCharacterData(const MapMobMaster* mob, const MapMaster* map);

    const CharacterMaster* Master = nullptr; // null for one of the crowd
    const MapEventMaster* Event = nullptr;   // only for those with a story
    const MapMobMaster* MobMaster = nullptr; // only for those without one
    int SpotId = 0;                          // 0 for those without a story
    int MotionId = 0;
    int SkinId = 0;
    bool IsOpposite = false;
    MapCharacterType CharacterType{};

    bool IsNormalCharacter() const { return CharacterType == MapCharacterType::Normal; }
    // The first of an event shows its title.
    bool IsFirstOfEvent() const;

    bool IsNew() const override { return _isNew; }
    void SetRead() { _isNew = false; }

private:
    bool _isNew = false;
};

// A picture, a thing to tap or a screen with films.
struct MapStaticObjectData : IMapObjectData {
    explicit MapStaticObjectData(const MapObjectMaster* master);

    // What an object of this kind is made from.
    Template<MapStaticObject> LoadObjectBase() const;

    const MapObjectMaster* Master;
};

// One map of the town as a symbol on the map of its areas.
struct AreaMapSymbolData : IMapObjectData {
    AreaMapSymbolData(const MapMaster* master, std::vector<std::shared_ptr<MapCharacterData>> characters);

    const MapMaster* Master;
    std::vector<std::shared_ptr<MapCharacterData>> Characters; // those with a story

    bool IsNew() const override;
};
