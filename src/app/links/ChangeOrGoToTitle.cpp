#include "app/links/ChangeOrGoToTitle.h"

#include "framework/scene/SceneManager.h"

Task<> ChangeOrGoToTitleAsync(Task<> change)
{
    if (co_await IsStuckAfterAsync(std::move(change)))
        co_await SceneManager::LoadSceneAsync("Title");
}

Task<bool> IsStuckAfterAsync(Task<> change)
{
    const TaskOutcome<> outcome = co_await Outcome(std::move(change));
    RunGuarded([&outcome] { outcome.Rethrow(); });
    co_return !outcome && co_await StaysAfterFailureAsync();
}

Task<bool> StaysAfterFailureAsync()
{
    const Ref<IModule> screen = SceneManager::CurrentScene();
    do
        co_await NextFrame();
    while (SceneManager::IsLoading());
    co_return SceneManager::CurrentScene() == screen;
}
