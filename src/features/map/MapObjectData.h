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

// The data of one object on a map. MapModel and the map's screen share it, so that both see when a story is no longer
// new.
struct IMapObjectData {
    virtual ~IMapObjectData() = default;

    int MapId = 0;
    Vector2 Position;         // in pixels from the map's lower left corner
    float CharacterScale = 1; // multiplies the object's scale; 0 leaves the scale as it is

    virtual bool IsNew() const { return false; }
};

enum class MapCharacterType {
    Normal, // has a story to tell
    Fixed,  // a character with a name, but without a story
    Mob,    // a passer-by without a name
};

// A character or passer-by on a map.
class MapCharacterData : public IMapObjectData {
public:
    // For a character who takes part in a map event, which is a scene with a story. `index` is the character's index in
    // the event, and also the index of their position at the spot.
    MapCharacterData(const CharacterMaster* character, const MapEventMaster* event, const MapMaster* map,
                     const MapSpotMaster* spot, std::size_t index, bool isNew);
    MapCharacterData(const MapMobMaster* mob, const MapMaster* map);

    const CharacterMaster* Master = nullptr; // null for a passer-by
    const MapEventMaster* Event = nullptr;   // null for people without a story
    const MapMobMaster* MobMaster = nullptr; // null for characters with a story
    int SpotId = 0;                          // where the story is told (MapSpotMaster); 0 for people without a story
    int MotionId = 0;
    int SkinId = 0;
    bool IsOpposite = false;
    MapCharacterType CharacterType{};

    bool IsNormalCharacter() const { return CharacterType == MapCharacterType::Normal; }
    // Whether this is the first character of an event, above whom the title of the story appears.
    bool IsFirstOfEvent() const;

    bool IsNew() const override { return _isNew; }
    void SetRead() { _isNew = false; }

private:
    bool _isNew = false;
};

// An object on a map that is not a person: a picture, something to tap, or a display that plays movies.
struct MapStaticObjectData : IMapObjectData {
    explicit MapStaticObjectData(const MapObjectMaster* master);

    // Loads the layout for this kind of object.
    Template<MapStaticObject> LoadObjectBase() const;

    const MapObjectMaster* Master;
};

// The symbol of one map in the overview of the town (AreaMap).
struct AreaMapSymbolData : IMapObjectData {
    AreaMapSymbolData(const MapMaster* master, std::vector<std::shared_ptr<MapCharacterData>> characters);

    const MapMaster* Master;
    std::vector<std::shared_ptr<MapCharacterData>> Characters; // the characters on the map who have a story to tell

    bool IsNew() const override;
};
