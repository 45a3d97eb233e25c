#include "framework/scene/DebugStarterBase.h"

#include "engine/scene/Scenes.h"
#include "framework/scene/SceneManager.h"

namespace Orvel::Scene {

void DebugStarter::OnStart()
{
    // Two scenes are always loaded: the starter's own scene, and LoadedScene::Forever(), which is never unloaded.
    const bool isAlone = LoadedScene::All().size() <= 2;
    if (!isAlone || SceneManager::CurrentScene() || SceneManager::IsLoading())
        return;
    if (const Ref<IModule> screen = GetNode()->FindAbove<IModule>())
        SceneManager::DebugStartAsync(screen).Forget();
}

KeptStarter::~KeptStarter()
{
    if (_starter)
        Destroy(_starter->GetNode());
}

Task<> KeptStarter::PrepareAsync(Ref<IModule> screen)
{
    const auto placed = _starter ? nullptr : screen->HostObject()->Find<DebugStarter>();
    if (!placed)
        return {};
    // Copies the starter from the layout, with its settings. The copy's node stays inactive, because only the functions
    // and settings of the copy are used.
    _starter = Node::NewInactive(placed->GetType().Name())->Add(placed->GetType()).As<DebugStarter>();
    for (std::size_t index = 0; index < placed->Fields().size(); ++index)
        _starter->Fields()[index]->CopyFrom(*placed->Fields()[index]);
    return _starter->AwakeAsync();
}

Task<> KeptStarter::InitializeAsync(Ref<IModule> screen) const
{
    return _starter ? _starter->InitializeScreenAsync(screen) : Task<>();
}

} // namespace Orvel::Scene
