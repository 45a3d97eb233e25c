#pragma once

#include "engine/layout/Clone.h"

namespace Engine {

// One more of a pattern that the layout keeps out of sight with active="no". The copy is shown.
template <class T> Ref<T> CloneShown(const Ref<T>& pattern, Ref<Node> parent = {})
{
    const Ref<T> copy = parent ? Clone(pattern, parent) : Clone(pattern);
    copy->SetActive(true);
    return copy;
}

} // namespace Engine
