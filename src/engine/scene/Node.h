#pragma once

#include "engine/scene/Component.h"

#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

namespace Engine {

class LoadedScene;
struct LayoutOrigin;

// Whether a search also enters inactive nodes.
enum SearchIn { ActiveOnly, WithInactive };

// Whether a change is for one node or for its whole branch.
enum class Reach { Node, Branch };

// One object of the scene tree: a name, an activity flag, a place, components and ordered children.
// The tree owns it; everybody else holds a Ref.
class Node final : public SceneObject {
public:
    // It becomes the last child. Without a parent it is a root of the scene that is never unloaded.
    static Ref<Node> New(std::string name = {}, Ref<Node> parent = {});

    // For building a branch whose components are to wake only when it is complete.
    static Ref<Node> NewInactive(std::string name = {}, Ref<Node> parent = {});

    const std::string& Name() const { return _name; }
    void SetName(std::string name) { _name = std::move(name); }

    // The names from the root down, for messages.
    std::string Path() const;

    // A new node has the layer of its parent.
    int Layer() const { return _layer; }
    void SetLayer(int layer, Reach reach = Reach::Node);
    const std::string& Tag() const { return _tag; }
    void SetTag(const std::string& tag, Reach reach = Reach::Node);

    Ref<Rect> GetRect() const;
    Ref<Transform> GetTransform() const;

    // Hooks run inside the call: every OnWake of the branch, then every OnActive, parents before children.
    void SetActive(bool isActive);
    void ActivateWithParents();
    bool IsActive() const { return _isActive; }
    bool IsActiveInTree() const;

    Ref<Node> Parent() const { return _parent; }
    Ref<Node> Root() const;
    int ChildCount() const { return static_cast<int>(_children.size()); }

    // Null when outside, or when there is no such path of names ("a/b").
    Ref<Node> Child(int index) const;
    Ref<Node> AtPath(std::string_view path) const;

    // Copies, so that one may destroy while walking. Branch is this node and all below it, in document order.
    std::vector<Ref<Node>> Children() const;
    std::vector<Ref<Node>> Branch(SearchIn where = WithInactive) const;

    // Not copies: for walks that change nothing, such as drawing.
    const std::vector<Node*>& ChildList() const { return _children; }
    const std::vector<Component*>& ComponentList() const { return _components; }

    // It becomes the last child, and keeps its local place. With null it becomes a root of its scene.
    // Throws when the parent lies within it, and when one of them is being destroyed.
    void SetParent(Ref<Node> parent);

    // Its place among its siblings. Later ones draw on top.
    int Index() const;
    void SetIndex(int index);
    void MoveFirst() { SetIndex(0); }
    void MoveLast();

    template <class T, class... Arguments> Ref<T> Add(Arguments&&... arguments)
    {
        auto component = std::make_unique<T>(std::forward<Arguments>(arguments)...);
        const Ref<T> added = component.get();
        Attach(std::move(component));
        return added;
    }
    Ref<Component> Add(Type type);
    Ref<Component> Attach(std::unique_ptr<Component> component);

    // On this node, whether active or not. Derived types and interfaces match, except for GetExact.
    template <class T> Ref<T> Get() const { return dynamic_cast<T*>(FirstMatch(Is<T>)); }
    template <class T> Ref<T> GetExact() const { return static_cast<T*>(FirstMatch(IsExactly<T>)); }
    template <class T> std::vector<Ref<T>> GetAll() const { return CastAll<T>(_components); }
    Ref<Component> Get(Type type) const;
    Ref<Component> GetExact(Type type) const;

    template <class T> Ref<T> GetOrAdd()
    {
        const Ref<T> present = Get<T>();
        return present ? present : Add<T>();
    }

    // Over the branch, this node first, in document order. The flags of this node and of those below it count.
    template <class T> Ref<T> Find(SearchIn where = ActiveOnly) const
    {
        return dynamic_cast<T*>(FirstMatchInBranch(Is<T>, where));
    }
    template <class T> std::vector<Ref<T>> FindAll(SearchIn where = ActiveOnly) const
    {
        return CastAll<T>(ComponentsInBranch(where));
    }

    // On this node, else on the nearest one above it, whether active or not.
    template <class T> Ref<T> FindAbove() const { return dynamic_cast<T*>(FirstMatchAbove(Is<T>)); }

    // Takes the whole branch, at once: hooks run, references read null, handlers go, coroutines and waits are
    // cancelled.
    void Destroy();

    bool IsWithin(const Owner& other) const override;

private:
    friend class Component;
    friend class LoadedScene;
    friend struct LayoutOrigin;

    using Matcher = bool (*)(Component&);

    template <class T> static bool Is(Component& component) { return dynamic_cast<T*>(&component); }
    template <class T> static bool IsExactly(Component& component) { return typeid(component) == typeid(T); }

    template <class T> static std::vector<Ref<T>> CastAll(const std::vector<Component*>& components)
    {
        std::vector<Ref<T>> matches;
        for (Component* component : components) {
            if (T* match = dynamic_cast<T*>(component))
                matches.push_back(match);
        }
        return matches;
    }

    explicit Node(std::string name) : _name(std::move(name)) {}
    static Ref<Node> Create(std::string name, Ref<Node> parent, bool isActive);

    Component* FirstMatch(Matcher matches) const;
    Component* FirstMatchInBranch(Matcher matches, SearchIn where) const;
    Component* FirstMatchAbove(Matcher matches) const;
    std::vector<Component*> ComponentsInBranch(SearchIn where) const;
    void CollectBranch(std::vector<Node*>& nodes, SearchIn where) const;
    void CollectChildrenFirst(std::vector<Node*>& nodes);

    std::vector<Node*>& Siblings() const;
    void Move(Node* parent, LoadedScene* scene);
    void Tell(void (Component::*hook)()) const;
    void TellParent() const;

    void WakeBranch();
    void DeactivateBranch();
    void BeginDying();
    void TellOfDestruction();
    void Remove(Component& component);

    std::string _name;
    std::string _tag;
    Rect* _rect = nullptr; // The first of its components.
    std::shared_ptr<LayoutOrigin> _origin;
    Node* _parent = nullptr;
    LoadedScene* _scene = nullptr; // Of roots only.
    std::vector<Node*> _children;
    std::vector<Component*> _components;
    int _layer = 0;
    bool _isActive = true;
    bool _isDying = false;
};

// Both destroy the node with its branch, and do nothing for what is gone already.
void Destroy(Ref<Node> node);
void Destroy(Ref<Component> component);

} // namespace Engine
