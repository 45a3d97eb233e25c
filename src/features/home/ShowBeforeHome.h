#pragma once

#include "app/links/GoHome.h"
#include "framework/scene/SceneManager.h"

// Used by debug starters, for the animations that normally play before home. Waits until the screen is initialized,
// calls `show`, which plays the animation, and then opens home.
template <class T> Task<> ShowBeforeHomeAsync(Ref<T> screen, std::type_identity_t<std::function<Task<>(Ref<T>)>> show)
{
    co_await Until(screen.Get(), [screen] { return screen->IsInitialized(); });
    co_await show(screen);
    GoHomeAsync().Forget();
}
