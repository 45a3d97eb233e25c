#include "app/links/LinkTargets.h"
#include "features/club/IClubScreen.h"

namespace {

// scene:Club opens the player's own.
const SceneLink clubLink(IClubScreen::SceneName, [](const LinkItems&) {
    return SceneLink::With<IClubScreen>([](auto screen) { return screen->InitializeAsync({}); });
});

} // namespace
