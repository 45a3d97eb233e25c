#include "app/links/LinkTargets.h"
#include "features/map/MapModel.h"
#include "features/map/MapPresenter.h"

namespace {

// The link scene:Map[,MAP] opens the town. MAP is the id of the map to show.
const SceneLink mapLink("Map", [](const LinkItems& items) {
    if (const auto map = items.Number(1))
        MapModel::Instance()->ChangeMapId(*map);
    return Orvel::Scene::ModuleInitializer();
});

} // namespace
