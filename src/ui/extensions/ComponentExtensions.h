#pragma once

#include "engine/layout/Clone.h"

class ComponentExtensions {
public:
    // Clones the component's node, and returns the component of the clone. The clone becomes the last child of the same
    // parent.
    template <class T> static Ref<T> Clone(const Ref<T>& component) { return Engine::Clone(component); }

    static void SetActiveFromParent(Ref<Component> component, bool isActive)
    {
        component->GetNode()->Parent()->SetActive(isActive);
    }
};
