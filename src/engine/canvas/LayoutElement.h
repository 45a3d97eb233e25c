#pragma once

#include "engine/math/Vector2.h"

namespace Engine {

// Implemented by components whose content has a size of its own. When that changes they call InvalidateLayout on
// their node's Rect. Neither answer may depend on the size that the rectangle has at present.
class ILayoutElement {
public:
    virtual float PreferredWidth() const = 0;
    virtual float PreferredHeight(float width) const = 0;
    // A picture gives way to whatever else its node holds, and never sizes the parent that it is stretched over.
    virtual bool IsBackdrop() const { return false; }

protected:
    ~ILayoutElement() = default;
};

} // namespace Engine
