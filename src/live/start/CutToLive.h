#pragma once

#include "app/links/DeepLinkManager.h"
#include "framework/scene/SceneManager.h"

// Opens a live as soon as the cut-in covers the screen that starts it. This is not a member of that screen, because the
// screen is destroyed while the function is still running. Deep links are disabled from now on. They are enabled again
// when the player leaves the live or its results, or when the live cannot be opened.
template <class Live, class... Arguments> Task<> CutToLiveAsync(Task<> cutin, Arguments... arguments)
{
    DeepLinkManager::SetEnabled(false);
    OnExit restoreLinks([] { DeepLinkManager::SetEnabled(true); });
    co_await cutin;
    co_await SceneManager::LoadSceneAsync<Live>([=](Ref<Live> live) { return live->InitializeAsync(arguments...); });
    restoreLinks.Cancel();
}
