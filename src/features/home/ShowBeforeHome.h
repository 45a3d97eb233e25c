#pragma once

#include "app/links/GoHome.h"
#include "framework/scene/SceneManager.h"

// For the starters of what home plays before it opens: runs the show once its screen is open, and then goes home.
template <class T> Task<> ShowBeforeHomeAsync(Ref<T> screen, std::type_identity_t<std::function<Task<>(Ref<T>)>> show)
{
    co_await Until(screen.Get(), [screen] { return screen->IsInitialized(); });
    co_await show(screen);
    GoHomeAsync().Forget();
}
