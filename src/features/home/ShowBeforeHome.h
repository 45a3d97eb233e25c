#pragma once

#include "app/links/GoHome.h"
#include "framework/scene/SceneManager.h"

// For the debug starters of the animations that LoginPerformances plays. Calls `show`, which plays the animation, as
// soon as the screen is initialized, and then opens home.
template <class T> Task<> ShowBeforeHomeAsync(Ref<T> screen, std::type_identity_t<std::function<Task<>(Ref<T>)>> show)
{
    co_await Until(screen.Get(), [screen] { return screen->IsInitialized(); });
    co_await show(screen);
    GoHomeAsync().Forget();
}
