#pragma once

#include "features/map/AreaMapSymbolObject.h"
#include "features/map/MapBase.h"

// The overview of the town. Each map of the town is a symbol on it, which the player can tap to go there.
class AreaMap : public MapBaseOf<AreaMapSymbolObject, AreaMapSymbolData> {
public:
    Task<> ShowAsync(std::vector<std::shared_ptr<AreaMapSymbolData>> symbols, int mapId, int currentMapId);
};
