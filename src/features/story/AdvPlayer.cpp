#include "features/story/AdvPlayer.h"

#include "features/story/IScenarioScene.h"
#include "framework/scene/SceneFiles.h"
#include "framework/scene/SceneManager.h"

namespace {

Ref<IScenarioScene> runningScene;

} // namespace

bool AdvPlayer::CanPlay()
{
    return bool(Orvel::Scene::TypeInScene(IScenarioScene::SceneName));
}

Task<> AdvPlayer::PlayImmediatelyAsync(Shared::Objects::Episode episode)
{
    const Type type = Orvel::Scene::TypeInScene(IScenarioScene::SceneName);
    if (!type)
        throw std::logic_error(fmt::format("There is no scene to play the episode {} in", episode.Id));

    const Ref<IModule> module = co_await SceneManager::LoadModuleAsync(type);
    runningScene = module.As<IScenarioScene>();
    const auto played = co_await Outcome(runningScene->PlayAsync(std::move(episode)));
    co_await SceneManager::UnloadModuleAsync(module);
    played.Rethrow();
}

void AdvPlayer::TogglePause(bool isPaused)
{
    if (runningScene)
        runningScene->TogglePause(isPaused);
}
