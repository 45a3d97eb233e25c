#include "engine/scene/Scenes.h"

#include "engine/app/Clock.h"
#include "engine/scene/DestroyedObjects.h"

#include <ranges>

namespace Engine {

namespace {

// All scenes but the one that is never unloaded.
std::vector<LoadedScene*>& Loaded()
{
    static auto* scenes = new std::vector<LoadedScene*>;
    return *scenes;
}

} // namespace

Ref<LoadedScene> LoadedScene::New(std::string name)
{
    Clock::RestartSceneTime();
    return Loaded().emplace_back(new LoadedScene(std::move(name)));
}

LoadedScene& LoadedScene::Forever()
{
    static auto* scene = new LoadedScene("Forever");
    return *scene;
}

std::vector<Ref<LoadedScene>> LoadedScene::All()
{
    std::vector<Ref<LoadedScene>> scenes{&Forever()};
    scenes.insert(scenes.end(), Loaded().begin(), Loaded().end());
    return scenes;
}

Ref<LoadedScene> LoadedScene::Of(Ref<Node> node)
{
    return node ? node->Root()->_scene : nullptr;
}

void LoadedScene::Adopt(Ref<Node> node)
{
    node->Move(nullptr, this);
}

void LoadedScene::Unload()
{
    if (this == &Forever() || std::exchange(_isUnloading, true))
        return;
    // Callbacks such as OnDestroy() may add further roots, so this goes on until none is left. If a root is still alive
    // after Destroy(), a function further up the call stack is already destroying it. Until that function is done, the
    // root belongs to Forever().
    while (!_roots.empty()) {
        Node* root = _roots.front();
        root->Destroy();
        if (root->IsAlive()) {
            std::erase(_roots, root);
            root->_scene = &Forever();
        }
    }
    std::erase(Loaded(), this);
    Detail::DestroyedObjects::Keep(std::unique_ptr<LoadedScene>(this));
    Detail::OwnerAccess::End(*this);
}

void UnloadScene(Ref<LoadedScene> scene)
{
    if (scene)
        scene->Unload();
}

void KeepForever(Ref<Node> node)
{
    LoadedScene::Forever().Adopt(node);
}

std::vector<Ref<Node>> AllRoots()
{
    std::vector<Ref<Node>> roots;
    for (const Ref<LoadedScene>& scene : LoadedScene::All()) {
        const auto own = scene->Roots();
        roots.insert(roots.end(), own.begin(), own.end());
    }
    return roots;
}

void Detail::DestroyAllScenes()
{
    const auto scenes = LoadedScene::All();
    for (const Ref<LoadedScene>& scene : scenes | std::views::reverse)
        UnloadScene(scene);
    const auto roots = LoadedScene::Forever().Roots();
    for (const Ref<Node>& root : roots | std::views::reverse)
        Destroy(root);
}

} // namespace Engine
