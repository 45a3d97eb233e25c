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

// Behaviour on a node. The node owns it; everybody else holds a Ref. Its constructor runs before it has a node.
class Component : public SceneObject, public FieldHolder {
public:
    Ref<Node> GetNode() const;
    Ref<Rect> GetRect() const;
    Ref<Transform> GetTransform() const;

    // Empty when its class is not registered.
    Type GetType() const { return Type::Of(*this); }

    // The flag of its node.
    void SetActive(bool isActive) const;

    // Its own flag, with the same hooks. OnWake does not ask for it.
    void SetEnabled(bool isEnabled);
    bool IsEnabled() const { return _isEnabled; }

    // Enabled, on a node that is active in the tree, and told so.
    bool IsActiveAndEnabled() const { return _isActive; }

    // Destroys this component alone and leaves its node.
    void RemoveFromNode();

    bool IsWithin(const Owner& other) const override;

protected:
    Component() = default;

    // Once, when its node is first active in the tree.
    virtual void OnWake() {}
    // Each time it becomes active.
    virtual void OnActive() {}
    // Once, in the update step, before its first update of any kind.
    virtual void OnStart() {}
    virtual void UpdateEarly() {}
    virtual void Update() {}
    virtual void UpdateLate() {}
    virtual void OnInactive() {}
    // Only where OnWake has run. The branch is still whole.
    virtual void OnDestroy() {}

    // Also while inactive: its node has a new parent; a child of its node came, went, moved, or was switched.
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
