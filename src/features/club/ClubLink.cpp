#include "app/links/LinkTargets.h"
#include "features/club/IClubScreen.h"
#include "framework/scene/SceneManager.h"

Task<> IClubScreen::VisitAsync(std::int64_t ownerId)
{
    const auto showClub = [ownerId](Ref<IClubScreen> screen) { return screen->InitializeAsync({.OwnerId = ownerId}); };
    return SceneManager::LoadSceneAsync(SceneName, SceneLink::With<IClubScreen>(showClub));
}

namespace {

// scene:Club opens the player's own.
const SceneLink clubLink(IClubScreen::SceneName, [](const LinkItems&) {
    return SceneLink::With<IClubScreen>([](auto screen) { return screen->InitializeAsync({}); });
});

} // namespace
