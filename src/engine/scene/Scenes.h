#pragma once

#include "engine/scene/Node.h"

#include <string>
#include <vector>

namespace Engine {

// A scene that is loaded: root nodes under a common name. The same scene may be loaded several times.
class LoadedScene final : public SceneObject {
public:
    // Adds an empty scene after the others. Clock::SceneTime() starts again from 0.
    static Ref<LoadedScene> New(std::string name);

    // The scene that is never unloaded.
    static LoadedScene& Forever();

    // Forever() comes first, then the others in the order in which they were loaded.
    static std::vector<Ref<LoadedScene>> All();

    // Null when the node has been destroyed.
    static Ref<LoadedScene> Of(Ref<Node> node);

    const std::string& Name() const { return _name; }
    std::vector<Ref<Node>> Roots() const { return {_roots.begin(), _roots.end()}; }

    // Makes the node the last root of this scene, and removes it from its parent or its former scene.
    void Adopt(Ref<Node> node);

    // Destroys the roots, then the scene. Does nothing for the scene that Forever() returns.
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

// Does nothing when the scene has been unloaded already.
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
// For the end of the program: unloads all scenes, the youngest first. Then destroys the roots of
// LoadedScene::Forever(), which is never unloaded.
void DestroyAllScenes();
} // namespace Detail

} // namespace Engine
