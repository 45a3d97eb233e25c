#include "framework/scene/ScreenChange.h"

#include "core/Log.h"
#include "engine/assets/Heap.h"
#include "engine/graphics/WarmUp.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/SceneFiles.h"

namespace Orvel::Scene {
namespace {

using ModuleList = std::vector<Ref<IModule>>;

ModuleList Without(ModuleList modules, const ModuleList& others)
{
    std::erase_if(modules, [&](Ref<IModule> module) { return std::ranges::count(others, module) > 0; });
    return modules;
}

} // namespace

ScreenChange::ScreenChange(ShownModules& shown, Ref<IModule> screen, Modules modules)
    : _shown(shown), _screen(screen), _modules(modules)
{
}

Task<> ScreenChange::RunAsync(std::function<Task<>()> prepare, ModuleInitializer initializer)
{
    OnExit undo([this] { Undo(); });
    if (prepare)
        co_await prepare();
    co_await LoadModulesAsync();
    ModuleList leaving = Without(_shown.modules, _used);
    co_await _screen->InitializeAsync();
    if (initializer)
        co_await initializer(_screen);
    std::vector<Ref<Node>> hidden;
    for (const Ref<IModule>& module : Arriving()) {
        if (module)
            hidden.push_back(module->HostObject());
    }
    co_await WarmUpAsync(std::move(hidden));
    undo.Cancel();

    // Overlays that were loaded while the new screen initialized belong to the new screen, so they stay. They are the
    // modules that are neither in `_used` nor in `leaving`.
    const ModuleList overlays = Without(Without(_shown.modules, _used), leaving);
    _shown.modules = _used;
    _shown.modules.insert(_shown.modules.end(), overlays.begin(), overlays.end());
    leaving.push_back(_shown.screen);
    if (_modules == Modules::Reuse)
        SceneManager::OnLeaving.Invoke();
    co_await SwapAsync(std::move(leaving));
}

Task<> ScreenChange::LoadModulesAsync()
{
    for (ModuleFieldBase* field : IModuleExtensions::GetModuleFields(*_screen)) {
        Ref<IModule> module = FindReusable(*field);
        if (module) {
            _reused.push_back(module);
        } else {
            module = co_await LoadSceneFileAsync(field->ModuleType());
            _fresh.push_back(module);
            co_await module->InitializeAsync();
        }
        co_await module->OnChangeSceneAsync();
        if (!_screen)
            throw DestroyedError("The screen was destroyed while its modules were loading");
        _used.push_back(module);
        field->Assign(module);
    }
}

Ref<IModule> ScreenChange::FindReusable(const ModuleFieldBase& field) const
{
    if (field.Attribute().ForceUnload || _modules == Modules::LoadAnew)
        return nullptr;
    const auto found = std::ranges::find(_shown.modules, field.ModuleType(), TypeOf);
    return found == _shown.modules.end() ? nullptr : *found;
}

void ScreenChange::Undo()
{
    // When the program's first screen fails, it stays as it is, because there is no other screen to show.
    if (!_shown.screen)
        return;
    for (const Ref<IModule>& module : _fresh)
        UnloadSceneFile(module);
    UnloadSceneFile(_screen);
    for (const Ref<IModule>& module : _reused) {
        if (module)
            RunGuarded([&] { module->OnChangeSceneFailed(); });
    }
}

ModuleList ScreenChange::Arriving() const
{
    ModuleList arriving = _fresh;
    arriving.push_back(_screen);
    return arriving;
}

Task<> ScreenChange::SwapAsync(ModuleList leaving)
{
    // Blocks the input for the rest of the change. The earlier block may be gone: if a call to the server has failed
    // while the new screen initialized, all blocks were removed, so that the player could answer a popup.
    const auto block = InputBlockController::BlockWithUsing();
    const ModuleList arriving = Arriving();

    std::vector<Task<>> transitions;
    for (const Ref<IModule>& module : arriving)
        transitions.push_back(RunStepAsync(module, &IModule::OpenAsync));
    for (const Ref<IModule>& module : leaving)
        transitions.push_back(RunStepAsync(module, &IModule::CloseAsync));
    co_await WhenAll(std::move(transitions));

    for (const Ref<IModule>& module : arriving) {
        if (module)
            module->SetInitialized(true);
    }
    for (const Ref<IModule>& module : leaving)
        UnloadSceneFile(module);
    if (_modules == Modules::Reuse)
        SceneManager::OnLeaving.Invoke();
    for (const Ref<IModule>& module : arriving)
        RunStepAsync(module, &IModule::FinishOpenAsync).Forget();
    _shown.screen = _screen;
    Heap::ReplenishAsync().Forget();
}

Task<> RunStepAsync(Ref<IModule> module, Task<> (IModule::*step)())
{
    try {
        if (module)
            co_await CatchCancel(((*module).*step)());
    } catch (...) {
        Log::Report();
    }
}

} // namespace Orvel::Scene
