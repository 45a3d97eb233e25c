#pragma once

#include "engine/base/Ref.h"
#include "engine/tasks/Task.h"

namespace Engine {
class Node;
}

namespace Orvel::Scene {

// A module is a screen, or a part that several screens share. It is a component on the root node of a scene of its own.
// SceneManager calls these functions while it changes from one screen to the next.
class IModule {
public:
    virtual Ref<Node> HostObject() const = 0;
    // True once OpenAsync() has ended. The name misleads: between InitializeAsync() and the end of OpenAsync(), this is
    // still false.
    virtual bool IsInitialized() const = 0;
    virtual void SetInitialized(bool isInitialized) = 0;

    // Runs after the module's scene was loaded. A screen is initialized after its modules, and before the initializer
    // that was passed to SceneManager runs.
    virtual Task<> InitializeAsync() = 0;
    virtual Task<> OpenAsync() = 0;
    virtual Task<> CloseAsync() = 0;
    // Called at the end of a change of screen, after the old screen was unloaded, and just before
    // SceneManager::CurrentScene() returns the new one. Nothing waits for its end.
    virtual Task<> FinishOpenAsync() = 0;
    // Called on every module that the next screen uses, before that screen initializes. Resets what the last screen has
    // changed in the module, such as the handlers of a button.
    virtual Task<> OnChangeSceneAsync() = 0;
    // Called when the next screen could not be opened, so that the old one stays. It restores what OnChangeSceneAsync
    // has reset.
    virtual void OnChangeSceneFailed() {}

protected:
    ~IModule() = default;
};

// Marks a screen to which the player cannot go back: `REGISTER_COMPONENT(X, Base).Mark(IgnoreBackSceneAttribute{});`
struct IgnoreBackSceneAttribute {};

} // namespace Orvel::Scene

using Orvel::Scene::IgnoreBackSceneAttribute;
using Orvel::Scene::IModule;
