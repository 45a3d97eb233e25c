#include "app/links/GoHome.h"

#include "framework/scene/SceneManager.h"

class HomePresenter;

static const HookUp lastResort(SceneManager::OpenLastResortAsync, GoHomeAsync);

Task<> GoHomeAsync()
{
    return SceneManager::LoadSceneAsync<HomePresenter>();
}
