#pragma once

#include "core/Hook.h"
#include "engine/streams/Event.h"
#include "framework/scene/ModuleField.h"

#include <functional>
#include <string>

namespace Orvel::Scene {

using ModuleInitializer = std::function<Task<>(Ref<IModule>)>;

// A function that sets up a new screen or module. It takes a Ref<T>, and returns a task or nothing.
template <class T> class InitializerOf {
public:
    InitializerOf() = default;
    InitializerOf(std::nullptr_t) {}

    template <std::invocable<Ref<T>> Function> InitializerOf(Function function)
    {
        _erased = [function = std::move(function)](Ref<IModule> module) -> Task<> {
            if constexpr (std::is_void_v<std::invoke_result_t<const Function&, Ref<T>>>)
                return function(ModuleAs<T>(module)), Task<>();
            else
                return function(ModuleAs<T>(module));
        };
    }

    ModuleInitializer Erased() && { return std::move(_erased); }

private:
    ModuleInitializer _erased;
};

// Opens screens, loads the modules that they share, and keeps the stack of screens to which the player can go back.
//
//     SceneManager::LoadSceneAsync<EventTopPresenter>([event](auto screen) { return screen->InitializeAsync(event); });
//
// The initializer is kept on the stack. When the player comes back, it runs again on a new presenter, so it must
// capture ids and records by value, and never `this`. To open a screen without an initializer, a declaration such as
// `class HomePresenter;` is enough, and the screen's header need not be included.
//
// A change of screen destroys the old screen and ends the coroutines of its member functions. If such a coroutine
// awaits the change, the code after the co_await never runs. Code that must run after the change belongs in a free
// function, or in an object that is held by a shared_ptr.
class SceneManager {
public:
    // Raised twice in a change of screen: first when the next screen is ready, just before the old screen closes, and
    // again when the old screen has been unloaded. RebuildAsync() does not raise it.
    static Event<> OnLeaving;
    // Raised right after a new screen has become the current one.
    static Event<Ref<IModule>> OnOpened;

    // The screen that is shown. Null before the first change. During a change it is the old screen until the very end.
    static Ref<IModule> CurrentScene();
    // The name of the current screen's scene, such as "Home". Empty when there is no screen.
    static std::string CurrentSceneName();
    static bool IsLoading();
    // Ends when no change of screen is running or waiting any more, whether the changes have succeeded or not.
    // Cancelled when the owner is destroyed.
    static Task<> EndOfLoading(Owner* owner);
    // How many changes of screen have begun so far, including one that is running. Going back counts as one change,
    // even if several screens are tried until one opens.
    static int ChangeCount();

    // Opens a screen, but waits first until no other change of screen is running. When the new screen fails to
    // initialize, the old one stays.
    template <class T> static Task<> LoadSceneAsync(InitializerOf<T> initializer = {})
    {
        return LoadSceneAsync(Type::Of<T>(), std::move(initializer).Erased());
    }
    static Task<> LoadSceneAsync(Type type, ModuleInitializer initializer = {});
    // The name is that of the screen's type, "HomePresenter", or of its scene, "Home".
    static Task<> LoadSceneAsync(std::string_view name, ModuleInitializer initializer = {});

    // Opens a screen without coming from another one. Its debug starter, if it has one, supplies test parameters.
    static Task<> DebugStartAsync(std::string sceneName);
    // Loads the current screen and all its modules again, after their layouts have changed.
    static Task<> RebuildAsync();

    // BackAsync() opens the screen before the current one on the stack. If that screen can never open again, its entry
    // is removed and the one before it is tried. If the server has refused the screen, the player is told why. After a
    // failure that may pass, such as a lost connection, the stack stays as it was.
    static bool CanBack();
    static Task<> BackAsync();
    // Called when BackAsync() finds no screen on the stack that can still be opened.
    static inline Hook<Task<>()> OpenLastResortAsync;
    // Goes back to the nearest screen on the stack that meets the condition and can be opened. The search begins with
    // the current screen. When no screen is found, the stack is emptied and the result is false.
    static Task<bool> BackToAsync(std::function<bool(Type)> condition);
    // Goes back to the screen of this type. When it is not on the stack or cannot be opened again, a new one is opened,
    // with the initializer, and becomes the only entry of the stack.
    template <class T> static Task<> BackToAsync(InitializerOf<T> initializer = {})
    {
        return BackToAsync(Type::Of<T>(), std::move(initializer).Erased());
    }
    static Task<> BackToAsync(Type type, ModuleInitializer initializer = {});
    // Loads the screen of the newest stack entry again. This is normally the current screen. Does nothing while a
    // change of screen is running.
    static Task<> ReloadActiveSceneAsync();

    template <class T> static void PushSceneLoadStack(InitializerOf<T> initializer = {})
    {
        PushSceneLoadStack(Type::Of<T>(), std::move(initializer).Erased());
    }
    static void PushSceneLoadStack(Type type, ModuleInitializer initializer = {});
    // Removes all entries above the nearest one that meets the condition. Throws when none does.
    static void DropSceneStack(const std::function<bool(Type)>& condition);
    static bool ExistsInStack(Type type);
    // Empties the stack. Call it right before LoadSceneAsync to make the new screen the only entry.
    static void ClearBackSceneStack();
    // The types of the screens on the stack, the oldest first.
    static std::vector<Type> BackSceneStack();

    // Loads a module that is not a field of the screen, such as an overlay. With `autoUnload`, the next change of
    // screen unloads it, unless the next screen uses it.
    template <class T> static Task<Ref<T>> LoadModuleAsync(InitializerOf<T> initializer = {}, bool autoUnload = true)
    {
        co_return ModuleAs<T>(co_await LoadModuleAsync(Type::Of<T>(), std::move(initializer).Erased(), autoUnload));
    }
    static Task<Ref<IModule>> LoadModuleAsync(Type type, ModuleInitializer initializer = {}, bool autoUnload = true);
    static Task<> UnloadModuleAsync(Ref<IModule> module);

    // The first module of the current screen that is a T, or null. Modules that were loaded without `autoUnload` are
    // not found.
    template <class T> static Ref<T> GetModule() { return ModuleAs<T>(GetModule(Type::Of<T>())); }
    static Ref<IModule> GetModule(Type type);

private:
    friend class DebugStarter;
    static Task<> DebugStartAsync(Ref<IModule> loadedScreen);
};

} // namespace Orvel::Scene

using Orvel::Scene::SceneManager;
