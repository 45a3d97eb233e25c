#include "features/map/AreaMap.h"

REGISTER_COMPONENT(AreaMap, MapBase);

Task<> AreaMap::ShowAsync(std::vector<std::shared_ptr<AreaMapSymbolData>> symbols, int mapId, int currentMapId)
{
    co_await MapBaseOf::ShowAsync(std::move(symbols), {}, mapId);
    for (const Ref<AreaMapSymbolObject>& symbol : _mapObjects)
        symbol->UpdateSpot(currentMapId);
}
