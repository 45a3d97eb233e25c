#include "app/links/LinkTargets.h"
#include "features/map/MapModel.h"
#include "features/map/MapPresenter.h"

namespace {

// scene:Map[,MAP]
const SceneLink mapLink("Map", [](const LinkItems& items) {
    if (const auto map = items.Number(1))
        MapModel::Instance()->ChangeMapId(*map);
    return Orvel::Scene::ModuleInitializer();
});

} // namespace
