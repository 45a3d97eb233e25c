#pragma once

#include "features/map/AreaMapSymbolObject.h"
#include "features/map/MapBase.h"

// All maps of the town at once.
class AreaMap : public MapBaseOf<AreaMapSymbolObject, AreaMapSymbolData> {
public:
    Task<> ShowAsync(std::vector<std::shared_ptr<AreaMapSymbolData>> symbols, int mapId, int currentMapId);
};
