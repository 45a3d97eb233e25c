#pragma once

#include "framework/scene/SceneManager.h"

#include <memory>
#include <vector>

namespace Orvel::Scene {

struct ShownModules {
    Ref<IModule> screen;
    // First the modules in the fields of the screen, in the order of these fields. Then modules that were loaded
    // separately, such as overlays, and that are unloaded with the screen.
    std::vector<Ref<IModule>> modules;
};

// One change from the current screen to a new one whose scene is already loaded. The change runs to its end, even when
// the code that waits for it is cancelled.
class ScreenChange : public std::enable_shared_from_this<ScreenChange> {
public:
    enum class Modules { Reuse, LoadAnew };

    ScreenChange(ShownModules& shown, Ref<IModule> screen, Modules modules);

    // Carries out the change. When something fails before the new screen has initialized, the change is undone and the
    // error is passed on. Later errors are only logged.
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

// Runs one step of a module, if the module still exists. Errors are logged and not passed on. When the step is
// cancelled, the caller continues as usual.
Task<> RunStepAsync(Ref<IModule> module, Task<> (IModule::*step)());

} // namespace Orvel::Scene
