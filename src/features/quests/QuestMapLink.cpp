#include "app/links/LinkTargets.h"
#include "features/quests/IQuestMapScreen.h"
#include "master/quests/QuestMaster.h"

namespace {

// scene:QuestMap[,MAP]
const SceneLink questMapLink(IQuestMapScreen::SceneName, [](const LinkItems& items) {
    const auto id = items.Number(1);
    const auto model = std::make_shared<QuestMapModel>(id ? QuestMapMaster::GetOrDefault(*id) : nullptr);
    return SceneLink::With<IQuestMapScreen>([model](auto screen) { return screen->InitializeAsync(model); });
});

} // namespace
