#pragma once

#include "app/links/DeepLinkManager.h"
#include "framework/scene/SceneManager.h"

// Opens a live from the screen where the deck is chosen, as soon as the cut-in covers that screen. It is a free
// function, because the screen is destroyed meanwhile. A link from outside that arrives from now on waits until the
// player leaves the results, or until the live turns out not to begin.
template <class Live, class... Arguments> Task<> CutToLiveAsync(Task<> cutin, Arguments... arguments)
{
    DeepLinkManager::SetEnabled(false);
    OnExit restoreLinks([] { DeepLinkManager::SetEnabled(true); });
    co_await cutin;
    co_await SceneManager::LoadSceneAsync<Live>([=](Ref<Live> live) { return live->InitializeAsync(arguments...); });
    restoreLinks.Cancel();
}
