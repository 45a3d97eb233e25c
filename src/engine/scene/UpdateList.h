#pragma once

#include "engine/scene/Component.h"

#include <vector>

namespace Engine::Detail {

// The active components, by the order of their types and then by age.
class UpdateList {
public:
    static UpdateList& Get();

    // It takes part from the next step on. Those that are no longer active drop out by themselves.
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
