#include "framework/scene/DebugStarterBase.h"

#include "engine/scene/Scenes.h"
#include "framework/scene/SceneManager.h"

namespace Orvel::Scene {

void DebugStarter::OnStart()
{
    // Besides its own there is always the scene that is never unloaded.
    const bool isAlone = LoadedScene::All().size() <= 2;
    if (!isAlone || SceneManager::CurrentScene() || SceneManager::IsLoading())
        return;
    if (const Ref<IModule> screen = GetNode()->FindAbove<IModule>())
        SceneManager::DebugStartAsync(screen).Forget();
}

} // namespace Orvel::Scene
