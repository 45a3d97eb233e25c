#pragma once

#include "engine/canvas/LayoutGroup.h"

namespace Engine {

// The base of Row and Column, which place their children one after another. Along the row or column, each child has its
// own length or a share of the remaining room. Across the row or column, a child without a size fills the whole room,
// unless the group has an alignment for that direction.
class LineGroup : public LayoutGroup {
public:
    float Spacing() const { return _spacing; }

    float PreferredWidth() const override;
    float PreferredHeight(float width) const override;

protected:
    explicit LineGroup(int axis) : _axis(axis) {}

private:
    void Arrange(Vector2 size) override;

    // Returns the widths (axis 0) or heights (axis 1) of the children. `room` is the available length; when it is
    // empty, the children get the lengths that they prefer. `widths` are the widths of the children. They are only
    // needed for axis 1, because a child's height can depend on its width.
    std::vector<float> Lengths(const std::vector<Rect*>& children, int axis, std::optional<float> room,
                               const std::vector<float>& widths) const;
    void ShareOut(const std::vector<Rect*>& children, float room, std::vector<float>& lengths) const;
    float Extent(const std::vector<float>& lengths, int axis) const;

    int _axis;
    Setting<float> _spacing{this, "spacing", 0};
};

class Row : public LineGroup {
public:
    Row() : LineGroup(0) {}
};

class Column : public LineGroup {
public:
    Column() : LineGroup(1) {}
};

} // namespace Engine
