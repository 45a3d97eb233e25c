#include "engine/scene/UpdateList.h"

#include "core/Log.h"

#include <algorithm>

namespace Engine::Detail {

UpdateList& UpdateList::Get()
{
    static auto* list = new UpdateList;
    return *list;
}

void UpdateList::Add(Component& component)
{
    if (!std::exchange(component._isInUpdateList, true))
        _newcomers.push_back({component.GetType().Order(), &component});
}

void UpdateList::RunEarly()
{
    Refresh();
    RunOnStarted(&Component::UpdateEarly);
}

void UpdateList::RunStartsAndUpdates()
{
    Refresh();
    for (const Entry& entry : _entries) {
        Component* component = entry.component.Get();
        if (component && component->_isActive && !std::exchange(component->_hasStarted, true))
            RunGuarded([component] { component->OnStart(); });
    }
    RunOnStarted(&Component::Update);
}

void UpdateList::RunLate()
{
    Refresh();
    RunOnStarted(&Component::UpdateLate);
}

// Lower orders come first. With the same order, older components come first, because each new component gets a higher
// id than all earlier ones.
bool UpdateList::Entry::operator<(const Entry& other) const
{
    return order != other.order ? order < other.order : component.Id() < other.component.Id();
}

// Adds the new components. If there are any, this function also removes the inactive ones. Otherwise the inactive ones
// can stay, because the update functions skip them.
void UpdateList::Refresh()
{
    if (_newcomers.empty())
        return;
    std::erase_if(_entries, [](const Entry& entry) {
        Component* component = entry.component.Get();
        if (component && !component->_isActive)
            component->_isInUpdateList = false;
        return !component || !component->_isActive;
    });
    std::sort(_newcomers.begin(), _newcomers.end());
    const auto firstNewcomer = _entries.insert(_entries.end(), _newcomers.begin(), _newcomers.end());
    std::inplace_merge(_entries.begin(), firstNewcomer, _entries.end());
    _newcomers.clear();
}

void UpdateList::RunOnStarted(void (Component::*hook)())
{
    for (const Entry& entry : _entries) {
        Component* component = entry.component.Get();
        if (component && component->_isActive && component->_hasStarted)
            RunGuarded([component, hook] { (component->*hook)(); });
    }
}

} // namespace Engine::Detail
