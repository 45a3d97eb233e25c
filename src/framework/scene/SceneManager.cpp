#include "framework/scene/SceneManager.h"

#include "core/Log.h"
#include "engine/graphics/WarmUp.h"
#include "engine/scene/Scenes.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/SceneFiles.h"
#include "framework/scene/ScreenChange.h"
#include "net/UnlessRefused.h"

namespace Orvel::Scene {

constinit Event<> SceneManager::OnLeaving;
constinit Event<Ref<IModule>> SceneManager::OnOpened;

namespace {

// Everything that is needed to open a screen, and to open it again when the player comes back.
struct ScreenEntry {
    Type type;
    ModuleInitializer initializer;
    std::shared_ptr<KeptStarter> starter; // only for a screen that was opened with DebugStartAsync()
};

struct State {
    ShownModules shown;
    ScreenEntry shownEntry;
    std::vector<ScreenEntry> backStack;
    int stackClearings = 0;
    bool isLoading = false;
    int changeCount = 0;
    int waitingChanges = 0;
};

State& TheState()
{
    static auto* state = new State;
    return *state;
}

// While a RunningChange exists, input is blocked, and UntilNotLoading() makes other changes of screen wait. A change
// that tries several screens creates one RunningChange for the whole change, and one for each attempt. Only the
// outermost one begins and ends the change.
class RunningChange {
public:
    RunningChange() : _isOutermost(!std::exchange(TheState().isLoading, true))
    {
        if (_isOutermost)
            ++TheState().changeCount;
    }
    RunningChange(const RunningChange&) = delete;
    ~RunningChange()
    {
        if (_isOutermost)
            TheState().isLoading = false;
    }

private:
    const InputBlockController::DisposeObject _block = InputBlockController::BlockWithUsing();
    const bool _isOutermost;
};

Task<> ChangeAsync(ScreenEntry entry, Ref<IModule> screen = {},
                   ScreenChange::Modules modules = ScreenChange::Modules::Reuse)
{
    State& state = TheState();
    const RunningChange change;

    if (!screen)
        screen = co_await LoadSceneFileAsync(entry.type);
    std::function<Task<>()> prepare;
    ModuleInitializer initializer = entry.initializer;
    if (const auto& starter = entry.starter) {
        prepare = [&] { return starter->PrepareAsync(screen); };
        initializer = [&](Ref<IModule> opened) { return starter->InitializeAsync(opened); };
    }
    co_await std::make_shared<ScreenChange>(state.shown, screen, modules)->RunAsync(prepare, initializer);
    state.shownEntry = entry;
    SceneManager::OnOpened.Invoke(screen);
}

// Waits until no change of screen is running. The caller then goes on within the same frame, so that no other change
// can begin before its own.
Task<> UntilNotLoading()
{
    ++TheState().waitingChanges;
    const OnExit noLongerWaits([] { --TheState().waitingChanges; });
    while (TheState().isLoading)
        co_await NextFrame();
}

// The program's first screen was not opened by SceneManager, so it is searched for among all modules.
void AdoptRunningScreen()
{
    ShownModules& shown = TheState().shown;
    if (shown.screen)
        return;
    for (const Ref<IModule>& module : FindEverywhere<IModule>()) {
        if (std::ranges::count(shown.modules, module) == 0) {
            shown.screen = module;
            return;
        }
    }
    throw std::logic_error("The screen cannot be changed, because none is open");
}

Task<> DebugChangeAsync(Type type, Ref<IModule> loadedScreen)
{
    co_await UntilNotLoading();
    const ScreenEntry entry{type, {}, std::make_shared<KeptStarter>()};
    co_await ChangeAsync(entry, loadedScreen);
    TheState().backStack.push_back(entry);
}

// Returns the place of the newest entry of the back stack that meets the condition, counted from 1 for the oldest
// entry. Returns 0 when no entry meets the condition.
std::size_t CountUpTo(const std::function<bool(Type)>& condition)
{
    const std::vector<ScreenEntry>& stack = TheState().backStack;
    return static_cast<std::size_t>(stack.rend() - std::find_if(stack.rbegin(), stack.rend(), [&](const auto& entry) {
                                        return condition(entry.type);
                                    }));
}

// Cuts the stack down to its oldest `keptEntries` entries and opens a screen. When that fails, the removed entries are
// put back, unless the stack has been cleared meanwhile.
Task<> ChangeWithShorterStackAsync(ScreenEntry entry, std::size_t keptEntries)
{
    std::vector<ScreenEntry>& stack = TheState().backStack;
    OnExit putBack([&stack, former = stack, clearings = TheState().stackClearings] {
        if (clearings == TheState().stackClearings)
            stack = former;
    });
    stack.resize(keptEntries);
    co_await ChangeAsync(entry);
    putBack.Cancel();
}

Task<TaskOutcome<>> OutcomeOfAsync(Task<> task)
{
    co_return co_await Outcome(task);
}

// Opens the screen of the stack entry `index` again. The result is true when it has opened.
//
// The result is false when the screen can never open again, for example because its event has ended. Its entry is then
// removed, and the caller can try the entry before it. If the server has refused the screen, the player is told why.
//
// The task fails or is cancelled when no other entry should be tried: the connection may be lost, or the screen may
// have sent the player to another screen.
Task<bool> ReopenAsync(std::size_t index, std::size_t keptEntries)
{
    State& state = TheState();
    const ScreenEntry entry = state.backStack.at(index);
    const int clearings = state.stackClearings;
    // A screen that does not want to open cancels the task. `outcome` is then empty.
    const auto outcome = co_await CatchCancel(OutcomeOfAsync(ChangeWithShorterStackAsync(entry, keptEntries)));
    if (outcome && *outcome)
        co_return true;

    const bool isLedElsewhere = state.waitingChanges > 0 || clearings != state.stackClearings;
    if (outcome && (isLedElsewhere || !IsLasting(*outcome)))
        outcome->Rethrow();
    if (isLedElsewhere)
        co_await CancelHere();
    if (outcome && outcome->As<RpcError>())
        co_await ExplainRefusalAsync(*outcome);
    else if (outcome)
        Log::Report(outcome->Error());
    if (clearings == state.stackClearings)
        state.backStack.erase(state.backStack.begin() + static_cast<std::ptrdiff_t>(index));
    co_return false;
}

Task<bool> BackToNextThatOpensAsync()
{
    const RunningChange change;
    while (SceneManager::CanBack()) {
        const std::size_t kept = TheState().backStack.size() - 1;
        if (co_await ReopenAsync(kept - 1, kept))
            co_return true;
    }
    co_return false;
}

Task<> GoBackAsync()
{
    co_await UntilNotLoading();
    if (!SceneManager::CanBack())
        throw std::logic_error("There is no previous screen");
    if (!co_await BackToNextThatOpensAsync())
        co_await SceneManager::OpenLastResortAsync();
}

Task<> GoBackToAsync(Type type, ModuleInitializer initializer)
{
    co_await UntilNotLoading();
    const bool wasOpen = SceneManager::ExistsInStack(type);
    if (wasOpen && co_await SceneManager::BackToAsync([type](Type each) { return each == type; }))
        co_return;
    co_await UntilNotLoading();
    AdoptRunningScreen();
    const auto opened = co_await Outcome(ChangeWithShorterStackAsync({type, initializer}, 0));
    // If the screen was on the stack, BackToAsync() has already tried to open it, and failed. If the server refused
    // the screen then, the player has been told why. So MarkTold() prevents a second message.
    if (const RpcError* refusal = opened.As<RpcError>(); refusal && wasOpen)
        refusal->MarkTold();
    opened.Rethrow();
    SceneManager::PushSceneLoadStack(type, initializer);
}

Task<> OpenAsync(Type type, ModuleInitializer initializer)
{
    co_await UntilNotLoading();
    AdoptRunningScreen();
    co_await ChangeAsync({type, initializer});
    SceneManager::PushSceneLoadStack(type, initializer);
}

} // namespace

Ref<IModule> SceneManager::CurrentScene()
{
    return TheState().shown.screen;
}

std::string SceneManager::CurrentSceneName()
{
    return ToSceneName(TypeOf(CurrentScene()));
}

bool SceneManager::IsLoading()
{
    return TheState().isLoading;
}

Task<> SceneManager::EndOfLoading(Owner* owner)
{
    // A waiting change begins as soon as the current change ends. So loading is over only when no change is waiting
    // either.
    const auto isOver = [] { return !IsLoading() && TheState().waitingChanges == 0; };
    return isOver() ? Task<>() : Until(owner, isOver);
}

int SceneManager::ChangeCount()
{
    return TheState().changeCount;
}

Task<> SceneManager::LoadSceneAsync(Type type, ModuleInitializer initializer)
{
    return OpenAsync(type, std::move(initializer));
}

Task<> SceneManager::LoadSceneAsync(std::string_view name, ModuleInitializer initializer)
{
    Type type = TypeInScene(name);
    if (!type)
        type = Type::Named(name);
    if (!type.DerivesFrom<IModule>())
        return FailedTask(std::make_exception_ptr(std::invalid_argument(fmt::format("There is no screen {}", name))));
    return LoadSceneAsync(type, std::move(initializer));
}

Task<> SceneManager::DebugStartAsync(std::string sceneName)
{
    const Type type = TypeInScene(sceneName);
    if (!type)
        throw std::invalid_argument(fmt::format("There is no screen {}", sceneName));
    co_await DebugChangeAsync(type, nullptr);
}

Task<> SceneManager::DebugStartAsync(Ref<IModule> loadedScreen)
{
    return DebugChangeAsync(TypeOf(loadedScreen), loadedScreen);
}

Task<> SceneManager::RebuildAsync()
{
    co_await UntilNotLoading();
    if (const ScreenEntry entry = TheState().shownEntry; entry.type)
        co_await ChangeAsync(entry, nullptr, ScreenChange::Modules::LoadAnew);
}

bool SceneManager::CanBack()
{
    return TheState().backStack.size() > 1;
}

Task<> SceneManager::BackAsync()
{
    return GoBackAsync();
}

Task<bool> SceneManager::BackToAsync(std::function<bool(Type)> condition)
{
    co_await UntilNotLoading();
    const RunningChange change;
    while (const std::size_t count = CountUpTo(condition)) {
        const ScreenEntry entry = TheState().backStack[count - 1];
        if (co_await ReopenAsync(count - 1, count - 1)) {
            TheState().backStack.push_back(entry);
            co_return true;
        }
    }
    ClearBackSceneStack();
    co_return false;
}

Task<> SceneManager::BackToAsync(Type type, ModuleInitializer initializer)
{
    return GoBackToAsync(type, std::move(initializer));
}

Task<> SceneManager::ReloadActiveSceneAsync()
{
    if (IsLoading())
        co_return;
    if (TheState().backStack.empty())
        throw std::logic_error("The screen cannot be reopened, because none is open");
    co_await ChangeAsync(TheState().backStack.back());
}

void SceneManager::PushSceneLoadStack(Type type, ModuleInitializer initializer)
{
    if (!type.HasMark<IgnoreBackSceneAttribute>())
        TheState().backStack.push_back({type, std::move(initializer)});
}

void SceneManager::DropSceneStack(const std::function<bool(Type)>& condition)
{
    const std::size_t count = CountUpTo(condition);
    if (count == 0)
        throw std::logic_error("The screen to go back to is not among the previous ones");
    TheState().backStack.resize(count);
}

bool SceneManager::ExistsInStack(Type type)
{
    return std::ranges::count(TheState().backStack, type, &ScreenEntry::type) > 0;
}

void SceneManager::ClearBackSceneStack()
{
    TheState().backStack.clear();
    ++TheState().stackClearings;
}

std::vector<Type> SceneManager::BackSceneStack()
{
    std::vector<Type> types;
    for (const ScreenEntry& entry : TheState().backStack)
        types.push_back(entry.type);
    return types;
}

Task<Ref<IModule>> SceneManager::LoadModuleAsync(Type type, ModuleInitializer initializer, bool autoUnload)
{
    const Ref<IModule> module = co_await LoadSceneFileAsync(type);
    // If a later step fails, the module is unloaded here, because the caller never gets it and so cannot unload it.
    OnExit discard([module] { UnloadSceneFile(module); });
    co_await module->InitializeAsync();
    if (initializer)
        co_await initializer(module);
    co_await WarmUpAsync({module->HostObject()});
    co_await module->OpenAsync();
    discard.Cancel();

    module->SetInitialized(true);
    if (autoUnload)
        TheState().shown.modules.push_back(module);
    RunStepAsync(module, &IModule::FinishOpenAsync).Forget();
    co_return module;
}

Task<> SceneManager::UnloadModuleAsync(Ref<IModule> module)
{
    co_await RunStepAsync(module, &IModule::CloseAsync);
    UnloadSceneFile(module);
    std::erase(TheState().shown.modules, module);
}

Ref<IModule> SceneManager::GetModule(Type type)
{
    for (const Ref<IModule>& module : TheState().shown.modules) {
        if (module && type.IsRegistered() && type.Matches(*module.As<Component>()))
            return module;
    }
    return nullptr;
}

} // namespace Orvel::Scene
