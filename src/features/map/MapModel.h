#pragma once

#include "core/Date.h"
#include "features/map/MapObjectData.h"

struct MapMaster;

// What the town shows: its open maps, who stands where on them, and which of them have something new to tell. It is
// drawn by lot when it is first asked for, and stays so until somebody drops it.
class MapModel {
public:
    static constexpr int BirthdayCafeMapId = 61;

    // Made at its first use.
    static std::shared_ptr<MapModel> Instance();
    // The next use draws a new town. Whoever still holds the old one may go on using it.
    static void DeleteInstance();

    MapModel();

    int CurrentMapId = 0; // 0 while the town has no map
    Vector2 StartAxis;    // where on the map its view begins

    bool HasNew() const;
    // Events, not people.
    int NewCount() const;
    bool NeedsForceDefaultMap() const;
    bool NeedsForceBirthdayMap() const;
    // Home goes straight to the town.
    bool HasForceDisplayMap() const { return NeedsForceBirthdayMap() || NeedsForceDefaultMap(); }
    // Something of what the town was drawn from has begun or ended since.
    bool NeedsUpdateMap() const;

    // On the current map.
    std::vector<std::shared_ptr<MapCharacterData>> GetAllCharacterData() const;
    std::vector<std::shared_ptr<MapCharacterData>> GetNormalCharacterData() const;
    std::vector<std::shared_ptr<MapStaticObjectData>> GetObjectData() const;
    // One for each open map.
    std::vector<std::shared_ptr<AreaMapSymbolData>> GetSymbolData() const;

    // The people on this spot of the current map have told their story.
    void SetReadInSpot(int spotId);
    // Goes to that map, and there to whoever has something new.
    void ChangeMapId(int mapId);
    // Lists the open maps anew; who stands on them stays.
    void CreateMasterCache();

private:
    void PlaceCrowd();
    void PlaceObjects();
    int ChooseStartMap() const;
    const MapMaster* FindListedMap(int mapId) const;
    std::vector<std::shared_ptr<MapCharacterData>> NormalCharactersOn(int mapId) const;

    std::vector<std::shared_ptr<MapCharacterData>> _characterDataArray; // those with a story first
    std::vector<std::shared_ptr<MapStaticObjectData>> _objectDataArray;
    bool _isBirthDay = false;
    std::vector<const MapMaster*> _mapMasters;
    Date _nextUpdateDate;
    int _week = 0;
};
