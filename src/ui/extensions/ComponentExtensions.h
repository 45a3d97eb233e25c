#pragma once

#include "engine/layout/Clone.h"

class ComponentExtensions {
public:
    // A copy of its node behind its siblings; gives the copy's component.
    template <class T> static Ref<T> Clone(const Ref<T>& component) { return Engine::Clone(component); }

    static void SetActiveFromParent(Ref<Component> component, bool isActive)
    {
        component->GetNode()->Parent()->SetActive(isActive);
    }
};
