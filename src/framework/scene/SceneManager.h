#pragma once

#include "core/Hook.h"
#include "engine/streams/Event.h"
#include "framework/scene/ModuleField.h"

#include <functional>
#include <string>

namespace Orvel::Scene {

using ModuleInitializer = std::function<Task<>(Ref<IModule>)>;

// Takes a Ref<T>, and returns a task or nothing.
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

// Opens screens, keeps the modules that they share, and remembers the way back.
//
//     SceneManager::LoadSceneAsync<EventTopPresenter>([event](auto screen) { return screen->InitializeAsync(event); });
//
// An initializer runs again, on a new presenter, whenever the player comes back: let it hold ids and records by value,
// never `this`. Without one, a declaration `class HomePresenter;` is enough to open a screen.
// A change unloads the caller's screen, so code behind the co_await runs only in free functions and shared objects.
class SceneManager {
public:
    // When the next screen is ready to open, and nothing can keep the shown one any more; and again when that has gone.
    static Event<> OnLeaving;
    // Right after a new screen has become the current one.
    static Event<Ref<IModule>> OnOpened;

    // Null before the first change. It switches as the very last step of one.
    static Ref<IModule> CurrentScene();
    // "Home"; empty when there is none.
    static std::string CurrentSceneName();
    static bool IsLoading();
    // The end of a change that is running, wherever it has led; at once when there is none. Ends as cancelled with its
    // owner.
    static Task<> EndOfLoading(Owner* owner);
    // How often the player has been on the way to another screen, this time included. All that is tried on one way,
    // such as a way back past screens that no longer open, counts once.
    static int Journeys();

    // Waits for a change that is running. When the new screen fails to initialize, the old one stays.
    template <class T> static Task<> LoadSceneAsync(InitializerOf<T> initializer = {})
    {
        return LoadSceneAsync(Type::Of<T>(), std::move(initializer).Erased());
    }
    static Task<> LoadSceneAsync(Type type, ModuleInitializer initializer = {});
    // By the name of its type, "HomePresenter", or of its scene, "Home".
    static Task<> LoadSceneAsync(std::string_view name, ModuleInitializer initializer = {});

    // Opens a screen with the made-up parameters of its starter, or with none. It needs no screen before it.
    static Task<> DebugStartAsync(std::string sceneName);
    // Opens the current screen anew with all its modules, after their layouts have changed.
    static Task<> RebuildAsync();

    // An entry that can never open again is struck off, and the way leads to the next one; the player has been told why
    // when the server was the one to refuse. After any other failure, as of the connection, the way back is as it was.
    static bool CanBack();
    static Task<> BackAsync();
    // Where one gets when no entry is left.
    static inline Hook<Task<>()> OpenLastResortAsync;
    // To the nearest entry that fits and opens, the current one first. When there is none, the stack ends up empty and
    // it gives false.
    static Task<bool> BackToAsync(std::function<bool(Type)> condition);
    // Opens the screen afresh when it is not on the stack or cannot open again; only then is the initializer used.
    template <class T> static Task<> BackToAsync(InitializerOf<T> initializer = {})
    {
        return BackToAsync(Type::Of<T>(), std::move(initializer).Erased());
    }
    static Task<> BackToAsync(Type type, ModuleInitializer initializer = {});
    // Does nothing during a change.
    static Task<> ReloadActiveSceneAsync();

    template <class T> static void PushSceneLoadStack(InitializerOf<T> initializer = {})
    {
        PushSceneLoadStack(Type::Of<T>(), std::move(initializer).Erased());
    }
    static void PushSceneLoadStack(Type type, ModuleInitializer initializer = {});
    // Removes the entries above the nearest that fits. Throws when none does.
    static void DropSceneStack(const std::function<bool(Type)>& condition);
    static bool ExistsInStack(Type type);
    // Call it right before LoadSceneAsync, which then leaves the new screen as the only entry.
    static void ClearBackSceneStack();
    // From the oldest entry to the top.
    static std::vector<Type> BackSceneStack();

    // A module that stands alone, such as an overlay. With autoUnload it goes with the next change of screen.
    template <class T> static Task<Ref<T>> LoadModuleAsync(InitializerOf<T> initializer = {}, bool autoUnload = true)
    {
        co_return ModuleAs<T>(co_await LoadModuleAsync(Type::Of<T>(), std::move(initializer).Erased(), autoUnload));
    }
    static Task<Ref<IModule>> LoadModuleAsync(Type type, ModuleInitializer initializer = {}, bool autoUnload = true);
    static Task<> UnloadModuleAsync(Ref<IModule> module);

    // The first of the screen's modules that is a T, or null. One that was loaded without autoUnload is not found.
    template <class T> static Ref<T> GetModule() { return ModuleAs<T>(GetModule(Type::Of<T>())); }
    static Ref<IModule> GetModule(Type type);

private:
    friend class DebugStarter;
    static Task<> DebugStartAsync(Ref<IModule> loadedScreen);
};

} // namespace Orvel::Scene

using Orvel::Scene::SceneManager;
