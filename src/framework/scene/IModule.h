#pragma once

#include "engine/base/Ref.h"
#include "engine/tasks/Task.h"

namespace Engine {
class Node;
}

namespace Orvel::Scene {

// What every screen and every shared part of screens fulfils. It is a component on the root of a scene of its own,
// and SceneManager takes it through these steps.
class IModule {
public:
    virtual Ref<Node> HostObject() const = 0;
    // True from the moment at which it has opened.
    virtual bool IsInitialized() const = 0;
    virtual void SetInitialized(bool isInitialized) = 0;

    // After its scene was loaded. For a screen, its modules are there by now and the caller's initializer follows.
    virtual Task<> InitializeAsync() = 0;
    virtual Task<> OpenAsync() = 0;
    virtual Task<> CloseAsync() = 0;
    // When the change is through. Nobody waits for it.
    virtual Task<> FinishOpenAsync() = 0;
    // For every module that the next screen uses, before that initializes: forget what the last screen has set.
    virtual Task<> OnChangeSceneAsync() = 0;
    // That screen did not come about and the old one stays: put back what OnChangeSceneAsync has taken.
    virtual void OnChangeSceneFailed() {}

protected:
    ~IModule() = default;
};

// The mark of a screen to which nobody goes back: `REGISTER_COMPONENT(X, Base).Mark(IgnoreBackSceneAttribute{});`
struct IgnoreBackSceneAttribute {};

} // namespace Orvel::Scene

using Orvel::Scene::IgnoreBackSceneAttribute;
using Orvel::Scene::IModule;
