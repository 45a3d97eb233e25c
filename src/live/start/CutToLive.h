#pragma once

#include "app/links/DeepLinkManager.h"
#include "framework/scene/SceneManager.h"

// From the screen with the deck into a live, once its cut-in has come in. A free function, since that screen goes on
// the way. A link that arrives from now on waits until the results are left, or until the live turns out not to begin.
template <class Live, class... Arguments> Task<> CutToLiveAsync(Task<> cutin, Arguments... arguments)
{
    DeepLinkManager::SetEnabled(false);
    OnExit restoreLinks([] { DeepLinkManager::SetEnabled(true); });
    co_await cutin;
    co_await SceneManager::LoadSceneAsync<Live>([=](Ref<Live> live) { return live->InitializeAsync(arguments...); });
    restoreLinks.Never();
}
