#pragma once

#include "engine/scene/Node.h"

#include <string>
#include <vector>

namespace Engine {

// Root nodes under a name. The same name may be loaded several times.
class LoadedScene final : public SceneObject {
public:
    // An empty scene behind the others. Clock::SceneTime starts anew.
    static Ref<LoadedScene> New(std::string name);

    // The scene that is never unloaded.
    static LoadedScene& Forever();

    // In load order; the one that is never unloaded is the first.
    static std::vector<Ref<LoadedScene>> All();

    // Null for a node that is gone.
    static Ref<LoadedScene> Of(Ref<Node> node);

    const std::string& Name() const { return _name; }
    std::vector<Ref<Node>> Roots() const { return {_roots.begin(), _roots.end()}; }

    // Makes the node its last root.
    void Adopt(Ref<Node> node);

    // Destroys its roots, then the scene. Does nothing to the one that is never unloaded.
    void Unload();

private:
    friend class Node;

    explicit LoadedScene(std::string name) : _name(std::move(name)) {}

    std::string _name;
    std::vector<Node*> _roots;
    bool _isUnloading = false;
};

inline Ref<LoadedScene> SceneOf(Ref<Node> node)
{
    return LoadedScene::Of(node);
}

// Does nothing for a scene that is gone.
void UnloadScene(Ref<LoadedScene> scene);

// Moves the node to the scene that is never unloaded.
void KeepForever(Ref<Node> node);

// The roots of all scenes, in load order.
std::vector<Ref<Node>> AllRoots();

template <class T> Ref<T> FindFirst(SearchIn where = ActiveOnly)
{
    for (const Ref<Node>& root : AllRoots()) {
        if (const Ref<T> found = root->Find<T>(where))
            return found;
    }
    return nullptr;
}

template <class T> std::vector<Ref<T>> FindEverywhere(SearchIn where = ActiveOnly)
{
    std::vector<Ref<T>> all;
    for (const Ref<Node>& root : AllRoots()) {
        const auto found = root->FindAll<T>(where);
        all.insert(all.end(), found.begin(), found.end());
    }
    return all;
}

namespace Detail {
// For the end of the program: the youngest first, and also the roots of the scene that is never unloaded.
void DestroyAllScenes();
} // namespace Detail

} // namespace Engine
