#pragma once

#include "engine/canvas/LayoutGroup.h"

namespace Engine {

// Puts its children into cells of equal size, row by row from the top left.
class Grid : public LayoutGroup {
public:
    // 0 means as many columns as fit into the width.
    int Columns() const { return _columns; }
    void SetColumns(int columns);
    // A width or height of 0 is automatic. An automatic width is an equal share of the grid's width or, if Columns() is
    // 0 too, the width of the widest child. An automatic height is the height of the highest child.
    Vector2 CellSize() const { return _cellSize; }
    void SetCellSize(Vector2 size);
    Vector2 Spacing() const { return _spacing; }

    float PreferredWidth() const override;
    float PreferredHeight(float width) const override;

private:
    struct Cells {
        Vector2 size;
        int columns = 1;
        Vector2 extent;
    };

    void Arrange(Vector2 size) override;
    Cells Measure(const std::vector<Rect*>& children, std::optional<float> room) const;

    Setting<int> _columns{this, "columns", 0};
    Setting<Vector2> _cellSize{this, "cell"};
    Setting<Vector2> _spacing{this, "spacing"};
};

} // namespace Engine
