#pragma once

#include "framework/list/ViewRing.h"

namespace Orvel::List {

// Arranges the items of a list in lines, which follow each other in the direction of scrolling. A line is a row in a
// vertical grid, and a column in a horizontal one. It has as many items as fit across the viewport.
class GridGeometry : public ViewRing {
public:
    float GetContentPosition() const override;

protected:
    enum class Direction { Horizontal, Vertical };

    explicit GridGeometry(Direction direction) : _axis(direction == Direction::Vertical ? 1 : 0) {}

    void OnScroll() override;
    Vector2 GetMaxContentSize() override;
    int GetListCount() const override;
    bool ScrollTo(int index, const ScrollSnapOptions& options) override;
    float ScrollTo(float contentPosition, const ScrollSnapOptions& options) override;
    int CalculateHeadIndex(float contentPosition) const override;
    bool IsTopLeft(int index) const override;
    Vector2 GetListItemPosition(int id) const override;

    // 0 until SetList() has been called.
    int ItemsPerLine() const { return _itemsPerLine; }
    int VisibleLineCount() const;

private:
    // Converts the position of the content into the distance that the list has been scrolled, or back. In a horizontal
    // grid, the two have opposite signs.
    float Flip(float value) const { return _axis == 1 ? value : -value; }
    float Pitch() const { return _itemAndSpacingSize[_axis]; }
    float HeldWithinEnds(float contentPosition) const;
    std::optional<float> TargetPosition(int index, ScrollSnapMode mode) const;
    void MoveContent(float position);
    void GlideTo(float position, const ScrollSnapOptions& options);

    int _axis;
    int _itemsPerLine = 0;
};

} // namespace Orvel::List
