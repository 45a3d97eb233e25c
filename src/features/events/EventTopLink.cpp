#include "app/links/LinkTargets.h"
#include "features/events/IEventTopScreen.h"
#include "master/events/EventMaster.h"

namespace {

// scene:EventTop[,EVENT]
const SceneLink eventTopLink(IEventTopScreen::SceneName, [](const LinkItems& items) {
    const auto id = items.Number(1);
    const EventMaster* event =
        id ? EventMaster::Get(*id) : EventMaster::LastOrDefault([](const auto* row) { return row->IsValidTerm(); });
    return SceneLink::With<IEventTopScreen>([event](auto screen) { return screen->InitializeAsync(event); });
});

} // namespace
