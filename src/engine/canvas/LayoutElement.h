#pragma once

#include "engine/math/Vector2.h"

namespace Engine {

// Implemented by components whose content has a size of its own, such as a text. When that size changes, they call
// InvalidateLayout() on their node's Rect. The preferred size must not depend on the present size of the rectangle.
class ILayoutElement {
public:
    virtual float PreferredWidth() const = 0;
    virtual float PreferredHeight(float width) const = 0;
    // Whether this is a backdrop: something that fills any size, such as a picture. The preferred size of a backdrop is
    // used only if nothing else in its node has a size. A backdrop that is stretched over its parent never decides the
    // parent's size.
    virtual bool IsBackdrop() const { return false; }

protected:
    ~ILayoutElement() = default;
};

} // namespace Engine
