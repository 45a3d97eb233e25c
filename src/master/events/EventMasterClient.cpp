#include "master/events/EventMaster.h"

#include "features/events/IEventTopScreen.h"
#include "framework/scene/SceneManager.h"

Task<> EventMaster::LoadTopSceneAsync() const
{
    return SceneManager::LoadSceneAsync(IEventTopScreen::SceneName, [event = this](Ref<Orvel::Scene::IModule> screen) {
        return screen.As<IEventTopScreen>()->InitializeAsync(event);
    });
}
