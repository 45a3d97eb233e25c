#pragma once

#include "framework/scene/SceneManager.h"

#include <memory>
#include <vector>

namespace Orvel::Scene {

// What stands on the screen.
struct ShownModules {
    Ref<IModule> screen;
    // Those that the screen uses, in the order of its fields, then stand-alone ones that go with it.
    std::vector<Ref<IModule>> modules;
};

// One change from the shown screen to a new one whose scene is loaded. It finishes whoever stops waiting for it.
class ScreenChange : public std::enable_shared_from_this<ScreenChange> {
public:
    enum class Modules { Reuse, LoadAnew };

    ScreenChange(ShownModules& shown, Ref<IModule> screen, Modules modules);

    // Until the new screen has initialized, a failure undoes everything and is passed on. Later ones are logged.
    Task<> RunAsync(std::function<Task<>()> prepare, ModuleInitializer initializer);

private:
    Task<> LoadModulesAsync();
    Ref<IModule> FindReusable(const ModuleFieldBase& field) const;
    void Undo();
    std::vector<Ref<IModule>> Arriving() const;
    Task<> SwapAsync(std::vector<Ref<IModule>> leaving);

    ShownModules& _shown;
    Ref<IModule> _screen;
    Modules _modules;
    std::vector<Ref<IModule>> _used;
    std::vector<Ref<IModule>> _reused;
    std::vector<Ref<IModule>> _fresh;
};

// Runs one step of a module, unless that is gone. A failure is logged; neither it nor a cancellation passes.
Task<> RunStepAsync(Ref<IModule> module, Task<> (IModule::*step)());

} // namespace Orvel::Scene
