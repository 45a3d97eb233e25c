#pragma once

#include "engine/canvas/ChildAlignment.h"
#include "engine/canvas/LayoutElement.h"
#include "engine/canvas/SizingComponent.h"
#include "engine/math/Margins.h"

#include <optional>
#include <vector>

namespace Engine {

// The base of Row, Column and Grid: places the active children of its node that are not free.
// Switched off it leaves them where they stand.
class LayoutGroup : public SizingComponent, public ILayoutElement {
public:
    Margins Padding() const { return _padding; }
    ChildAlignment Alignment() const { return _alignment; }

    static bool Places(const Rect& child);

protected:
    virtual void Arrange(Vector2 size) = 0;

    std::vector<Rect*> PlacedChildren() const;

    // What a child takes when it gets no room to fill. The width is that which it will have, when asking for heights.
    static float OwnLength(const Rect& child, int axis, float width);
    // Whether it takes all the room that it is offered, if need be without having said so.
    static bool Fills(const Rect& child, int axis, bool unlessSaidOtherwise);
    static float Limited(const Rect& child, int axis, float length);
    // The corner counts from the top left one inside the padding, y downwards.
    void Place(Rect& child, Vector2 topLeft, Vector2 size) const;

private:
    friend class Rect;

    Setting<Margins> _padding{this, "padding"};
    Setting<ChildAlignment> _alignment{this, "align"};
    Setting<bool> _reverse{this, "reverse", false};
};

} // namespace Engine
