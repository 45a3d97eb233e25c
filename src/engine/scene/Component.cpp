#include "engine/scene/Component.h"

#include "core/Log.h"
#include "engine/canvas/Rect.h"
#include "engine/scene/Node.h"
#include "engine/scene/UpdateList.h"

namespace Engine {

Ref<Node> Component::GetNode() const
{
    return _node;
}

void Component::SetActive(bool isActive) const
{
    GetNode()->SetActive(isActive);
}

void Component::SetEnabled(bool isEnabled)
{
    if (std::exchange(_isEnabled, isEnabled) != isEnabled && _node && IsAlive())
        GetRect()->InvalidateLayout();
    if (isEnabled)
        ActivateIfDue();
    else
        Deactivate();
}

void Component::RemoveFromNode()
{
    if (_node)
        _node->Remove(*this);
}

bool Component::IsWithin(const Owner& other) const
{
    return this == &other || (_node && _node->IsWithin(other));
}

void Component::WakeIfDue()
{
    if (_isAwake || _isDying || !_node->IsActiveInTree())
        return;
    _isAwake = true;
    RunGuarded([this] { OnWake(); });
}

void Component::ActivateIfDue()
{
    if (_isActive || !_isAwake || !_isEnabled || _isDying || !_node->IsActiveInTree())
        return;
    _isActive = true;
    Detail::UpdateList::Get().Add(*this);
    RunGuarded([this] { OnActive(); });
}

void Component::Deactivate()
{
    if (std::exchange(_isActive, false))
        RunGuarded([this] { OnInactive(); });
}

void Component::TellOfDestruction()
{
    if (!std::exchange(_isDying, true) && _isAwake)
        RunGuarded([this] { OnDestroy(); });
}

} // namespace Engine
