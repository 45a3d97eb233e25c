#include "framework/adv/ADVInstanceManager.h"

#include "framework/adv/ADVPlayParams.h"
#include "framework/input/InputBlockController.h"

namespace Orvel::ADV {

namespace {

Task<> PlayScenesAsync(Ref<ADVStarter> starter, std::string resourceName, ADVInstanceManager::PlayOptions options)
{
    const std::string startScene = starter->Config()->StartSceneName;
    co_await starter->InitializeAsync(resourceName, options.VoiceCueSheetName.value_or(resourceName));
    for (const std::string& scene : options.Scenes.value_or(std::vector{startScene})) {
        if (starter)
            co_await starter->PlayAsync(scene);
    }
}

// Waits until all scenes have been played, or until the play is closed, which cancels the scenes. Throws if a command
// is cancelled while the play is still open.
Task<> PlayUntilClosedAsync(Ref<ADVStarter> starter, Task<> scenes)
{
    if (!co_await CatchCancel(std::move(scenes)) && starter && !starter->IsClosed())
        throw std::runtime_error("A command of the story was cancelled");
}

} // namespace

ADVInstanceManager& ADVInstanceManager::Instance()
{
    static const auto instance = std::make_shared<ADVInstanceManager>();
    return *instance;
}

Task<Ref<ADVStarter>> ADVInstanceManager::CreateInstanceAsync(Ref<Node> parent)
{
    const auto block = InputBlockController::BlockWithUsing();
    const auto stage = co_await Layouts::LoadAsync<ADVStarter>(ADVFolderPath::InstanceTemplate);
    // Another story may have started while the stage was loading, so this is checked only now.
    if (_advInstance) {
        ADVDebugLog::LogError("既にADVが起動中です。");
        co_return nullptr;
    }
    if (!parent && parent.Id() != 0)
        co_await CancelHere();
    _advInstance = Instantiate(stage, parent);
    _advInstance->OnFinish.push_back([this](ADVEnding) {
        _advInstance = nullptr;
        return Task<>();
    });
    co_return _advInstance;
}

Task<> ADVInstanceManager::PlayAdvAsync(std::string resourceName, PlayOptions options)
{
    const Ref<ADVStarter> starter = co_await CreateInstanceAsync(options.Parent);
    if (!starter)
        throw std::runtime_error("Another story is already playing");

    const std::shared_ptr<ADVPlayParams> params = ADVPlayParams::CreateTemp();
    const OnExit dropParams([params] {
        if (&ADVPlayParams::Instance() == params.get())
            ADVPlayParams::Dispose();
    });
    params->Config = starter->Config();
    params->PlayWithoutVoice = options.WithoutVoice;
    if (!params->UserConfig)
        params->UserConfig.emplace();
    if (options.OnFinish)
        starter->OnFinish.push_back(options.OnFinish);

    const Task<> destroyed = starter->Destroyed();
    const TaskOutcome<> played =
        co_await Outcome(PlayUntilClosedAsync(starter, PlayScenesAsync(starter, resourceName, options)));
    // If the story was closed from elsewhere, DestroyAsync() has already been called, and this second call changes
    // nothing.
    if (starter)
        starter->DestroyAsync(played ? ADVEnding::Regular : ADVEnding::Failed).Forget();
    co_await destroyed;
    played.Rethrow();
}

} // namespace Orvel::ADV
