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

enum SearchIn { ActiveOnly, WithInactive };

// Whether a change is for one node, or for its whole branch: the node and everything below it.
enum class Reach { Node, Branch };

// One object of the scene tree. It has a name, a place, components and ordered children, and can be switched on and
// off. The tree owns it; all other code holds a Ref.
class Node final : public SceneObject {
public:
    // Creates a node as the last child of the parent. Without a parent, the node becomes a root of the scene that is
    // never unloaded (LoadedScene::Forever()).
    static Ref<Node> New(std::string name = {}, Ref<Node> parent = {});

    // Like New(), but the node is inactive at first. So a whole branch can be built before any OnWake() in it is
    // called.
    static Ref<Node> NewInactive(std::string name = {}, Ref<Node> parent = {});

    const std::string& Name() const { return _name; }
    void SetName(std::string name) { _name = std::move(name); }

    // The names of all nodes from the root down to this one, for error messages.
    std::string Path() const;

    // The render layer, by which cameras choose what they draw. A new node has the layer of its parent.
    int Layer() const { return _layer; }
    void SetLayer(int layer, Reach reach = Reach::Node);
    const std::string& Tag() const { return _tag; }
    void SetTag(const std::string& tag, Reach reach = Reach::Node);

    Ref<Rect> GetRect() const;
    Ref<Transform> GetTransform() const;

    // Calls OnWake(), OnActive() or OnInactive() of the components before it returns. When a branch becomes active,
    // every OnWake() is called first, and then every OnActive(), parents before children.
    void SetActive(bool isActive);
    void ActivateWithParents();
    bool IsActive() const { return _isActive; }
    bool IsActiveInTree() const;

    Ref<Node> Parent() const { return _parent; }
    Ref<Node> Root() const;
    int ChildCount() const { return static_cast<int>(_children.size()); }

    // Null when there is no such child. A path consists of names, such as "a/b".
    Ref<Node> Child(int index) const;
    Ref<Node> AtPath(std::string_view path) const;

    // Both functions return copies of the lists, so a loop over the result may destroy nodes. Branch() contains this
    // node and everything below it, each node before its children.
    std::vector<Ref<Node>> Children() const;
    std::vector<Ref<Node>> Branch(SearchIn where = WithInactive) const;

    // The node's own lists, not copies. Only for loops that do not change the tree, such as those for drawing.
    const std::vector<Node*>& ChildList() const { return _children; }
    const std::vector<Component*>& ComponentList() const { return _components; }

    // Makes this node the last child of `parent`. The position relative to the parent stays the same. With null, the
    // node becomes a root of its scene. Throws when `parent` is below this node, or when one of the two is being
    // destroyed.
    void SetParent(Ref<Node> parent);

    // The node's position among its siblings. Later siblings are drawn on top of earlier ones.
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

    // These functions look for components on this node only, whether it is active or not. T may also be a base class or
    // an interface of the component, except for GetExact().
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

    // These functions search this node first, then everything below it, each node before its children. With ActiveOnly,
    // inactive nodes are skipped with everything below them. It does not matter whether the parents of this node are
    // active.
    template <class T> Ref<T> Find(SearchIn where = ActiveOnly) const
    {
        return dynamic_cast<T*>(FirstMatchInBranch(Is<T>, where));
    }
    template <class T> std::vector<Ref<T>> FindAll(SearchIn where = ActiveOnly) const
    {
        return CastAll<T>(ComponentsInBranch(where));
    }

    // Looks on this node, then on its parent, and so on upwards, whether they are active or not.
    template <class T> Ref<T> FindAbove() const { return dynamic_cast<T*>(FirstMatchAbove(Is<T>)); }

    // Destroys this node and everything below it, before the call returns: OnInactive() and OnDestroy() are called,
    // references become null, handlers are removed, coroutines and waits are cancelled.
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
    Rect* _rect = nullptr; // always the first component
    std::shared_ptr<LayoutOrigin> _origin;
    Node* _parent = nullptr;
    LoadedScene* _scene = nullptr; // null unless this node is a root
    std::vector<Node*> _children;
    std::vector<Component*> _components;
    int _layer = 0;
    bool _isActive = true;
    bool _isDying = false;
};

// Destroys the node, or the node of the component, with everything below it. Does nothing when the node no longer
// exists.
void Destroy(Ref<Node> node);
void Destroy(Ref<Component> component);

} // namespace Engine
