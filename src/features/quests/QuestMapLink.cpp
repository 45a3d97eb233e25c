#include "app/links/LinkTargets.h"
#include "features/quests/QuestMapModel.h"
#include "features/quests/QuestMapPresenter.h"
#include "master/quests/QuestMaster.h"

namespace {

// The link scene:QuestMap[,MAP]. MAP is the id of the quest map to show first.
const SceneLink questMapLink("QuestMap", [](const LinkItems& items) {
    const auto id = items.Number(1);
    const auto model = std::make_shared<QuestMapModel>(id ? QuestMapMaster::GetOrDefault(*id) : nullptr);
    return SceneLink::With<QuestMapPresenter>([model](auto screen) { return screen->InitializeAsync(model); });
});

} // namespace
