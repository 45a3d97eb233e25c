#pragma once

#include "engine/math/Vector2.h"

namespace Engine {

// Implemented by components whose content has a size of its own, such as a text. When that size changes, they call
// InvalidateLayout() on their node's Rect. The results must not depend on the present size of the rectangle.
class ILayoutElement {
public:
    virtual float PreferredWidth() const = 0;
    virtual float PreferredHeight(float width) const = 0;
    // True for pictures. A backdrop's size counts only when nothing else in its node has a size. When its node is
    // stretched over the parent, it never decides the size of the parent.
    virtual bool IsBackdrop() const { return false; }

protected:
    ~ILayoutElement() = default;
};

} // namespace Engine
