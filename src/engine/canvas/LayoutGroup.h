#pragma once

#include "engine/canvas/ChildAlignment.h"
#include "engine/canvas/LayoutElement.h"
#include "engine/canvas/SizingComponent.h"
#include "engine/math/Margins.h"

#include <optional>
#include <vector>

namespace Engine {

// The base of Row, Column and Grid. It places the active children of its node, except those that are free (see
// Rect::IsFree) or start a world (see Transform::StartsWorld). When it is disabled, the children stay where they are.
class LayoutGroup : public SizingComponent, public ILayoutElement {
public:
    Margins Padding() const { return _padding; }
    ChildAlignment Alignment() const { return _alignment; }

    static bool Places(const Rect& child);

protected:
    virtual void Arrange(Vector2 size) = 0;

    std::vector<Rect*> PlacedChildren() const;

    // Returns the width (axis 0) or height (axis 1) that the child has by itself: the length that was set, or else the
    // length that its content needs. The height can depend on `width`, the width that the child will have. For axis 0,
    // `width` is ignored.
    static float OwnLength(const Rect& child, int axis, float width);
    // Whether the child takes all the room that it is offered. `fillsWhenUnset` is the answer for a child whose size
    // was never specified and is not set by a SizeFitter.
    static bool Fills(const Rect& child, int axis, bool fillsWhenUnset);
    static float Limited(const Rect& child, int axis, float length);
    // Gives the child this place and size. `topLeft` counts from the top left corner inside the padding, and its y
    // points down.
    void Place(Rect& child, Vector2 topLeft, Vector2 size) const;

private:
    friend class Rect;

    Setting<Margins> _padding{this, "padding"};
    Setting<ChildAlignment> _alignment{this, "align"};
    Setting<bool> _reverse{this, "reverse", false};
};

} // namespace Engine
