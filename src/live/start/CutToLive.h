#pragma once

#include "app/links/DeepLinkManager.h"
#include "framework/scene/SceneManager.h"

// Opens a live from the deck screen, as soon as the cut-in covers this screen. This is not a member of the deck screen,
// because that screen is destroyed while the function is still running. Deep links are disabled from now on. They are
// enabled again when the player leaves the results, or when the live cannot be opened.
template <class Live, class... Arguments> Task<> CutToLiveAsync(Task<> cutin, Arguments... arguments)
{
    DeepLinkManager::SetEnabled(false);
    OnExit restoreLinks([] { DeepLinkManager::SetEnabled(true); });
    co_await cutin;
    co_await SceneManager::LoadSceneAsync<Live>([=](Ref<Live> live) { return live->InitializeAsync(arguments...); });
    restoreLinks.Cancel();
}
