#pragma once

#include "core/Date.h"
#include "features/map/MapObjectData.h"

struct MapMaster;

// The contents of the town: the maps that the player can visit, the people and objects on them, and which characters
// have a new story. Stories and objects are chosen at random when the model is created, and then stay until
// DeleteInstance() is called.
class MapModel {
public:
    static constexpr int BirthdayCafeMapId = 61;

    static std::shared_ptr<MapModel> Instance();
    // Lets the next call of Instance() create a new town. Code that still holds the old model may go on using it.
    static void DeleteInstance();

    MapModel();

    int CurrentMapId = 0; // 0 if the player cannot visit any map
    Vector2 StartAxis;    // when a map with stories opens, the view moves to this point

    bool HasNew() const;
    // The number of new stories. A story that several characters tell together counts once.
    int NewCount() const;
    bool NeedsForceDefaultMap() const;
    bool NeedsForceBirthdayMap() const;
    // Whether the town must open in place of the home screen, to show a new birthday story or a map with
    // ForceDefaultMap.
    bool HasForceDisplayMap() const { return NeedsForceBirthdayMap() || NeedsForceDefaultMap(); }
    // Whether the town is out of date, because the term of a map, an object, a birthday episode or a passer-by has
    // begun or ended since the town was created.
    bool NeedsUpdateMap() const;

    // The people and objects on the current map. Normal characters are those with a story to tell.
    std::vector<std::shared_ptr<MapCharacterData>> GetAllCharacterData() const;
    std::vector<std::shared_ptr<MapCharacterData>> GetNormalCharacterData() const;
    std::vector<std::shared_ptr<MapStaticObjectData>> GetObjectData() const;
    // The symbols for the overview of the town, one for each map that the player can visit.
    std::vector<std::shared_ptr<AreaMapSymbolData>> GetSymbolData() const;

    // Marks the story at this spot of the current map as no longer new.
    void SetReadInSpot(int spotId);
    // Makes this the current map. Also sets StartAxis, the point to which the view moves when the map opens. This point
    // is above a character with a new story, or else above the first character with any story.
    void ChangeMapId(int mapId);
    // Determines which maps the player can visit.
    void CreateMasterCache();

private:
    void PlaceCrowd();
    void PlaceObjects();
    int ChooseStartMap() const;
    const MapMaster* FindListedMap(int mapId) const;
    std::vector<std::shared_ptr<MapCharacterData>> NormalCharactersOn(int mapId) const;

    // The characters and passers-by on all maps. The characters with a story come first.
    std::vector<std::shared_ptr<MapCharacterData>> _characterDataArray;
    std::vector<std::shared_ptr<MapStaticObjectData>> _objectDataArray;
    bool _isBirthDay = false;
    std::vector<const MapMaster*> _mapMasters;
    Date _nextUpdateDate;
    int _week = 0;
};
