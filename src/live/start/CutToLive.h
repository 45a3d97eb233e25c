#pragma once

#include "app/links/DeepLinkManager.h"
#include "framework/scene/SceneManager.h"

// Opens a live from the deck screen, as soon as the cut-in covers this screen. It is a free function, because the deck
// screen is destroyed meanwhile. Links from outside are disabled from now on. They are enabled again when the player
// leaves the results, or when the live cannot be opened.
template <class Live, class... Arguments> Task<> CutToLiveAsync(Task<> cutin, Arguments... arguments)
{
    DeepLinkManager::SetEnabled(false);
    OnExit restoreLinks([] { DeepLinkManager::SetEnabled(true); });
    co_await cutin;
    co_await SceneManager::LoadSceneAsync<Live>([=](Ref<Live> live) { return live->InitializeAsync(arguments...); });
    restoreLinks.Cancel();
}
