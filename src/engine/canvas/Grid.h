#pragma once

#include "engine/canvas/LayoutGroup.h"

namespace Engine {

// Puts its children into cells of equal size, row by row from the top left.
class Grid : public LayoutGroup {
public:
    // 0 means as many columns as fit into the width.
    int Columns() const { return _columns; }
    void SetColumns(int columns);
    // When the width is 0, the columns share the width of the grid equally. If the number of columns is not set either,
    // each cell is as wide as the widest child. When the height is 0, each cell is as high as the highest child.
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
