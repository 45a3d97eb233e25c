#pragma once

#include "features/map/MapBase.h"
#include "features/map/MapCharacterObject.h"

// One map of the town, with its people.
class NormalMap : public MapBaseOf<MapCharacterObject, MapCharacterData> {
public:
    Task<> ShowAsync(std::vector<std::shared_ptr<MapCharacterData>> characters,
                     std::vector<std::shared_ptr<MapStaticObjectData>> objects, int mapId);

    void PlayEffectInSpot(int spotId);
    Task<> FadeCharactersAsync(float start, float end, float duration);
    void SetActiveZoom(bool isActive);
};
