#pragma once

#include "engine/layout/Clone.h"

namespace Engine {

// Copies a pattern that the layout hides by active="no", and shows the copy. Without a parent, the copy becomes the
// last child of the pattern's own parent.
template <class T> Ref<T> CloneShown(const Ref<T>& pattern, Ref<Node> parent = {})
{
    const Ref<T> copy = parent ? Clone(pattern, parent) : Clone(pattern);
    copy->SetActive(true);
    return copy;
}

} // namespace Engine
