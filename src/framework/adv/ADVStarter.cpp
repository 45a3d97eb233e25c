#include "framework/adv/ADVStarter.h"

#include "engine/app/Application.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVStarter);

Task<> ADVStarter::InitializeAsync(std::string resourceName, std::string voiceCueSheetName)
{
    co_await OnStartInitializeAsync();
    co_await UnlessClosed();
    _scenePlayer = std::make_shared<ADVScenePlayer>(FunctionProvider());
    co_await _scenePlayer->LoadFileAsync(resourceName);
    co_await UnlessClosed();
    FunctionProvider()->InitializeCommon(_scenePlayer);
    co_await FunctionProvider()->InitializeAsync(voiceCueSheetName);
    co_await UnlessClosed();
    co_await _scenePlayer->PlaySceneAsync(Config()->InitializeSceneName, false);
    co_await UnlessClosed();
    co_await OnFinishInitializeAsync();
}

Task<> ADVStarter::PlayAsync(std::string sceneName)
{
    co_await UnlessClosed();
    const bool exists = _scenePlayer->SceneDataDictionary().contains(sceneName);
    co_await _scenePlayer->PlaySceneAsync(sceneName, true);
    // When the scene is missing, the script itself is missing or was cut short. Such a story must not count as read.
    if (!exists)
        throw std::runtime_error("The story has no scene " + sceneName);
}

Task<> ADVStarter::DestroyAsync(ADVEnding ending)
{
    Task<> destroyed = Destroyed();
    if (!_ending) {
        _ending = ending;
        TakeDownAsync(this).Forget();
    }
    return destroyed;
}

// Runs the last steps of the play and destroys the starter. The function is static, because the coroutine of an
// ordinary member function would end together with the starter.
Task<> ADVStarter::TakeDownAsync(Ref<ADVStarter> starter)
{
    const Completion<> destruction = starter->_destruction;
    const TaskOutcome<> outcome = co_await Outcome(starter->RunLastStepsAsync());
    if (starter) {
        starter->_isTakenDown = true;
        Destroy(starter->GetNode());
    }
    if (outcome)
        destruction.Complete();
    else
        destruction.Fail(outcome.Error());
}

Task<> ADVStarter::RunLastStepsAsync()
{
    FunctionProvider()->CancelPlay();
    // CatchCancel() goes on even if a step is cancelled, so that the stage is destroyed in any case.
    co_await CatchCancel(OnStartDestroyAsync());
    co_await FunctionProvider()->DestroyAsync();
    co_await CatchCancel(InvokeOnFinish());
    DropScenePlayer();
    co_await CatchCancel(OnFinishDestroyAsync());
}

// Does what TakeDownAsync() has not done: everything if the stage is destroyed from outside, or the rest if a step of
// TakeDownAsync() has failed. After a normal end, nothing is left to do. OnFinish is then empty, so no finish action
// gets the ending `Failed`.
void ADVStarter::OnDestroy()
{
    if (!_ending && _scenePlayer && !Application::IsQuitting())
        ADVDebugLog::LogError("ADVが再生途中で終了しました。終了時にはDestroyAsyncを実行してください。");
    _ending = _isTakenDown ? ADVEnding::Failed : ADVEnding::Abandoned;
    FunctionProvider()->CancelPlay();
    FunctionProvider()->DestroyAsync().Forget();
    DropScenePlayer();
    InvokeOnFinish().Forget();
    if (!_isTakenDown)
        _destruction.Cancel();
}

Task<> ADVStarter::InvokeOnFinish()
{
    const ADVEnding ending = Ending();
    Task<> last;
    for (const ADVFinishAction& action : std::exchange(OnFinish, {}))
        last = action(ending);
    return last;
}

void ADVStarter::DropScenePlayer()
{
    if (const auto player = std::exchange(_scenePlayer, nullptr))
        player->OnFinish();
}

} // namespace Orvel::ADV
