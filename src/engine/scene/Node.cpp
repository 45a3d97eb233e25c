#include "engine/scene/Node.h"

#include "core/Log.h"
#include "engine/canvas/Rect.h"
#include "engine/scene/Scenes.h"

#include <algorithm>
#include <limits>
#include <stdexcept>

namespace Engine {

namespace {

// An empty reference means "no parent". A reference to a destroyed node is a mistake, and throws.
Node* ParentOrNone(Ref<Node> parent)
{
    return parent.Id() == 0 ? nullptr : &*parent;
}

} // namespace

Ref<Node> Node::New(std::string name, Ref<Node> parent)
{
    return Create(std::move(name), parent, true);
}

Ref<Node> Node::NewInactive(std::string name, Ref<Node> parent)
{
    return Create(std::move(name), parent, false);
}

Ref<Node> Node::Create(std::string name, Ref<Node> parent, bool isActive)
{
    Node* const above = ParentOrNone(parent);
    auto* node = new Node(std::move(name));
    node->_isActive = isActive;
    node->_parent = above;
    if (above)
        node->_layer = above->_layer;
    else
        node->_scene = &LoadedScene::Forever();
    node->Siblings().push_back(node);
    node->_rect = new Rect;
    node->Attach(std::unique_ptr<Component>(node->_rect));
    node->TellParent();
    return node;
}

std::string Node::Path() const
{
    return _parent ? _parent->Path() + "/" + _name : _name;
}

void Node::SetLayer(int layer, Reach reach)
{
    _layer = layer;
    if (reach == Reach::Branch) {
        for (Node* child : _children)
            child->SetLayer(layer, reach);
    }
}

void Node::SetTag(const std::string& tag, Reach reach)
{
    _tag = tag;
    if (reach == Reach::Branch) {
        for (Node* child : _children)
            child->SetTag(tag, reach);
    }
}

Ref<Node> Node::Root() const
{
    return _parent ? _parent->Root() : const_cast<Node*>(this);
}

Ref<Node> Node::Child(int index) const
{
    return index >= 0 && index < ChildCount() ? _children[index] : nullptr;
}

Ref<Node> Node::AtPath(std::string_view path) const
{
    if (path.empty())
        return const_cast<Node*>(this);
    const auto slash = path.find('/');
    const std::string_view rest = slash == path.npos ? std::string_view() : path.substr(slash + 1);
    for (const Node* child : _children) {
        if (child->_name != path.substr(0, slash))
            continue;
        if (const Ref<Node> found = child->AtPath(rest))
            return found;
    }
    return nullptr;
}

std::vector<Ref<Node>> Node::Children() const
{
    return {_children.begin(), _children.end()};
}

std::vector<Ref<Node>> Node::Branch(SearchIn where) const
{
    std::vector<Node*> nodes;
    CollectBranch(nodes, where);
    return {nodes.begin(), nodes.end()};
}

void Node::SetParent(Ref<Node> parent)
{
    Node* const above = ParentOrNone(parent);
    Move(above, above ? nullptr : Root()->_scene);
}

int Node::Index() const
{
    if (!IsAlive())
        return 0;
    return static_cast<int>(std::ranges::find(Siblings(), this) - Siblings().begin());
}

void Node::SetIndex(int index)
{
    if (!IsAlive())
        return;
    auto& siblings = Siblings();
    std::erase(siblings, this);
    siblings.insert(siblings.begin() + std::clamp<std::ptrdiff_t>(index, 0, std::ssize(siblings)), this);
    TellParent();
}

void Node::MoveLast()
{
    SetIndex(std::numeric_limits<int>::max());
}

bool Node::IsWithin(const Owner& other) const
{
    const auto* component = dynamic_cast<const Component*>(&other);
    const Owner* top = component ? component->_node : &other;
    for (const Node* node = this; node; node = node->_parent) {
        if (node == top)
            return true;
    }
    return false;
}

std::vector<Node*>& Node::Siblings() const
{
    return _parent ? _parent->_children : _scene->_roots;
}

void Node::Move(Node* parent, LoadedScene* scene)
{
    for (const Node* node : {this, parent}) {
        for (; node; node = node->_parent) {
            if (node->_isDying)
                throw std::logic_error("'" + _name
                                       + "' cannot be moved out of or into a branch that is being destroyed");
        }
    }
    if (parent && parent->IsWithin(*this))
        throw std::logic_error("'" + _name + "' cannot be moved below itself");

    const bool wasActive = IsActiveInTree();
    std::erase(Siblings(), this);
    const Node* formerParent = std::exchange(_parent, parent);
    _scene = scene;
    Siblings().push_back(this);

    if (formerParent)
        formerParent->Tell(&Component::OnChildrenChanged);
    TellParent();
    Tell(&Component::OnParentChanged);
    if (IsActiveInTree() && !wasActive)
        WakeBranch();
    else if (wasActive && !IsActiveInTree())
        DeactivateBranch();
}

void Node::Tell(void (Component::*hook)()) const
{
    // Uses an index, because a callback may add a component.
    for (std::size_t index = 0; index < _components.size(); ++index)
        RunGuarded([&] { (_components[index]->*hook)(); });
}

void Node::TellParent() const
{
    if (_parent)
        _parent->Tell(&Component::OnChildrenChanged);
}

Ref<Component> Node::Get(Type type) const
{
    const auto found = std::ranges::find_if(_components, [type](Component* each) { return type.Matches(*each); });
    return found == _components.end() ? nullptr : *found;
}

Ref<Component> Node::GetExact(Type type) const
{
    const auto found = std::ranges::find(_components, type, &Component::GetType);
    return !type || found == _components.end() ? nullptr : *found;
}

Component* Node::FirstMatch(Matcher matches) const
{
    for (Component* component : _components) {
        if (matches(*component))
            return component;
    }
    return nullptr;
}

Component* Node::FirstMatchInBranch(Matcher matches, SearchIn where) const
{
    if (where == ActiveOnly && !_isActive)
        return nullptr;
    if (Component* own = FirstMatch(matches))
        return own;
    for (const Node* child : _children) {
        if (Component* below = child->FirstMatchInBranch(matches, where))
            return below;
    }
    return nullptr;
}

Component* Node::FirstMatchAbove(Matcher matches) const
{
    Component* own = FirstMatch(matches);
    return own || !_parent ? own : _parent->FirstMatchAbove(matches);
}

std::vector<Component*> Node::ComponentsInBranch(SearchIn where) const
{
    std::vector<Node*> nodes;
    CollectBranch(nodes, where);
    std::vector<Component*> components;
    for (const Node* node : nodes)
        components.insert(components.end(), node->_components.begin(), node->_components.end());
    return components;
}

void Node::CollectBranch(std::vector<Node*>& nodes, SearchIn where) const
{
    if (where == ActiveOnly && !_isActive)
        return;
    nodes.push_back(const_cast<Node*>(this));
    for (const Node* child : _children)
        child->CollectBranch(nodes, where);
}

void Node::CollectChildrenFirst(std::vector<Node*>& nodes)
{
    for (Node* child : _children)
        child->CollectChildrenFirst(nodes);
    nodes.push_back(this);
}

} // namespace Engine
