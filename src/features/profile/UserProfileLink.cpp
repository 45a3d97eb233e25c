#include "app/links/LinkTargets.h"
#include "features/profile/IUserProfileScreen.h"

namespace {

// scene:UserProfile opens the player's own.
const SceneLink userProfileLink(IUserProfileScreen::SceneName, [](const LinkItems&) {
    return SceneLink::With<IUserProfileScreen>([](auto screen) { return screen->InitializeAsync(0); });
});

} // namespace
