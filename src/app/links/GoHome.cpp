#include "app/links/GoHome.h"

class HomePresenter;

static const HookUp lastResort(SceneManager::OpenLastResortAsync, []() -> Task<> { return GoHomeAsync(); });

Task<> GoHomeAsync()
{
    return SceneManager::LoadSceneAsync<HomePresenter>();
}
