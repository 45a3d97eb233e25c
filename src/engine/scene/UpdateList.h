#pragma once

#include "engine/scene/Component.h"

#include <vector>

namespace Engine::Detail {

// Calls the update functions of all active components. Components whose types have a lower order come first. Among
// components with the same order, those that were created first come first.
class UpdateList {
public:
    static UpdateList& Get();

    // Adds a component that has become active. The next Run function already updates it, even in the same frame. But
    // if its OnStart() has not been called yet, its updates begin with the next RunStartsAndUpdates(). The component is
    // removed automatically when it is no longer active.
    void Add(Component& component);

    void RunEarly();
    void RunStartsAndUpdates();
    void RunLate();

private:
    struct Entry {
        int order;
        Ref<Component> component;

        bool operator<(const Entry& other) const;
    };

    void Refresh();
    void RunOnStarted(void (Component::*hook)());

    std::vector<Entry> _entries;
    std::vector<Entry> _newcomers;
};

} // namespace Engine::Detail
