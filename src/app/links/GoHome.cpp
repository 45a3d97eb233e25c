#include "app/links/GoHome.h"

#include "framework/scene/SceneManager.h"

class HomePresenter;

Task<> GoHomeAsync()
{
    return SceneManager::LoadSceneAsync<HomePresenter>();
}
