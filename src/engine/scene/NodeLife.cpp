// The part of Node that switches nodes and components on and off, and destroys them. OnActive() and the other callbacks
// of components may change or destroy anything, so these functions loop over copies of lists. The plain pointers in
// these copies stay valid, because memory is freed only at the end of the frame.

#include "engine/canvas/Rect.h"
#include "engine/scene/DestroyedObjects.h"
#include "engine/scene/Node.h"

namespace Engine {

using Detail::OwnerAccess;

Ref<Component> Node::Add(Type type)
{
    return Attach(type.Create());
}

Ref<Component> Node::Attach(std::unique_ptr<Component> component)
{
    const Ref<Component> attached = component.get();
    component->_node = this;
    if (!IsAlive()) {
        OwnerAccess::End(*component);
        Detail::DestroyedObjects::Keep(std::move(component), this);
        return attached;
    }
    Component& own = *_components.emplace_back(component.release());
    _rect->InvalidateLayout();
    own.WakeIfDue();
    own.ActivateIfDue();
    return attached;
}

void Node::SetActive(bool isActive)
{
    if (_isActive == isActive)
        return;
    const bool wasActiveInTree = IsActiveInTree();
    _isActive = isActive;
    TellParent();
    if (IsActiveInTree())
        WakeBranch();
    else if (wasActiveInTree)
        DeactivateBranch();
}

void Node::ActivateWithParents()
{
    // Switches the nodes on from the bottom to the top. When the topmost one is switched on, all of them become active
    // together.
    SetActive(true);
    if (_parent)
        _parent->ActivateWithParents();
}

bool Node::IsActiveInTree() const
{
    for (const Node* node = this; node; node = node->_parent) {
        if (!node->_isActive || node->_isDying)
            return false;
    }
    return true;
}

void Node::WakeBranch()
{
    const std::vector<Component*> components = ComponentsInBranch(ActiveOnly);
    for (Component* component : components)
        component->WakeIfDue();
    for (Component* component : components)
        component->ActivateIfDue();
}

void Node::DeactivateBranch()
{
    std::vector<Node*> nodes;
    CollectChildrenFirst(nodes);
    for (const Node* node : nodes) {
        for (Component* component : std::vector(node->_components)) {
            // The OnInactive() of another component may have switched the node on again.
            if (component->_isActive && !node->IsActiveInTree())
                component->Deactivate();
        }
    }
}

void Node::BeginDying()
{
    _isDying = true;
    for (Node* child : std::vector(_children))
        child->BeginDying();
    for (Component* component : std::vector(_components))
        component->Deactivate();
}

void Node::TellOfDestruction()
{
    for (Node* child : std::vector(_children))
        child->TellOfDestruction();
    for (Component* component : std::vector(_components))
        component->TellOfDestruction();
}

void Node::Destroy()
{
    if (_isDying)
        return;
    BeginDying();
    TellOfDestruction();
    if (!IsAlive())
        return; // a callback has destroyed a node above, and this one with it

    std::erase(Siblings(), this);
    const Ref<Node> formerParent = _parent;
    std::vector<Node*> nodes;
    CollectChildrenFirst(nodes);
    std::vector<Owner*> owners;
    for (Node* node : nodes) {
        node->_isDying = true;
        owners.insert(owners.end(), node->_components.begin(), node->_components.end());
        owners.push_back(node);
    }

    // Coroutines outside the branch may wait for something inside it. They go on only when the whole branch has been
    // destroyed.
    Detail::ResumeLoop loop(Detail::ResumeLoop::Collecting);
    for (Owner* owner : owners)
        OwnerAccess::MarkDestroyed(*owner);
    if (formerParent)
        formerParent->Tell(&Component::OnChildrenChanged);
    for (Owner* owner : owners)
        OwnerAccess::EndAttachments(*owner);
    for (Owner* owner : owners)
        OwnerAccess::CancelTasks(*owner);

    for (Node* node : nodes) {
        for (Component* component : std::exchange(node->_components, {}))
            Detail::DestroyedObjects::Keep(std::unique_ptr<Component>(component), node);
        node->_rect = nullptr;
        node->_origin.reset();
        node->_children.clear();
        node->_parent = nullptr;
        node->_scene = nullptr;
        Detail::DestroyedObjects::Keep(std::unique_ptr<Node>(node));
    }
}

void Node::Remove(Component& component)
{
    if (component._isDying || !component.IsAlive() || &component == _rect)
        return;
    component.SetEnabled(false);
    component.TellOfDestruction();
    if (!component.IsAlive())
        return; // OnDestroy() or another callback has destroyed the node, and the component with it
    std::erase(_components, &component);
    Detail::DestroyedObjects::Keep(std::unique_ptr<Component>(&component), this);
    OwnerAccess::End(component);
}

void Destroy(Ref<Node> node)
{
    if (node)
        node->Destroy();
}

void Destroy(Ref<Component> component)
{
    if (component)
        Destroy(component->GetNode());
}

} // namespace Engine
