#pragma once

#include "engine/base/Ref.h"
#include "engine/scene/Fields.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Type.h"
#include "engine/tasks/Task.h"

namespace Engine {

class Node;
class Rect;
class Transform;

namespace Detail {
class UpdateList;
}

// Gives behaviour to a node. The node owns its components; all other code holds a Ref to them. In its constructor, a
// component does not have a node yet.
class Component : public SceneObject, public FieldHolder {
public:
    Ref<Node> GetNode() const;
    Ref<Rect> GetRect() const;
    Ref<Transform> GetTransform() const;

    // Empty when the component's class is not registered.
    Type GetType() const { return Type::Of(*this); }

    // Switches the whole node on or off.
    void SetActive(bool isActive) const;

    // Switches only this component on or off. While its node is active, this also calls OnActive() or OnInactive().
    // OnWake() is called even for a disabled component.
    void SetEnabled(bool isEnabled);
    bool IsEnabled() const { return _isEnabled; }

    // Whether the component is enabled and its node is active in the tree. Becomes true right before OnActive() is
    // called, and false right before OnInactive().
    bool IsActiveAndEnabled() const { return _isActive; }

    // Destroys only this component. Its node stays.
    void RemoveFromNode();

    bool IsWithin(const Owner& other) const override;

protected:
    Component() = default;

    // Called once, when the node is active in the tree for the first time.
    virtual void OnWake() {}
    // Called each time when IsActiveAndEnabled() becomes true, and OnInactive() each time when it becomes false.
    virtual void OnActive() {}
    // Called once, in FrameStep::Update, before any of the three update functions below is called for the first time.
    virtual void OnStart() {}
    virtual void UpdateEarly() {}
    virtual void Update() {}
    virtual void UpdateLate() {}
    virtual void OnInactive() {}
    // Called when the component is destroyed, but only if OnWake() has run. All nodes that are destroyed together with
    // this component still exist.
    virtual void OnDestroy() {}

    // These two are also called on inactive components. OnChildrenChanged() is called when a child of the node was
    // added, removed, moved among its siblings, or switched on or off.
    virtual void OnParentChanged() {}
    virtual void OnChildrenChanged() {}

private:
    friend class Node;
    friend class Detail::UpdateList;

    void WakeIfDue();
    void ActivateIfDue();
    void Deactivate();
    void TellOfDestruction();

    Node* _node = nullptr;
    bool _isEnabled = true;
    bool _isAwake = false;
    bool _isActive = false;
    bool _hasStarted = false;
    bool _isDying = false;
    bool _isInUpdateList = false;
};

} // namespace Engine
