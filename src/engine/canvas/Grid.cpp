#include "engine/canvas/Grid.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"

namespace Engine {
namespace {

// Added to the width of the grid, in units. When the cells fill the width exactly, a rounding error could otherwise
// move the last column to the next row.
constexpr float FittingTolerance = 0.01f;

} // namespace

REGISTER_COMPONENT(Grid, LayoutGroup);

void Grid::SetColumns(int columns)
{
    _columns = columns;
    Invalidate();
}

void Grid::SetCellSize(Vector2 size)
{
    _cellSize = size;
    Invalidate();
}

float Grid::PreferredWidth() const
{
    return Measure(PlacedChildren(), {}).extent.x + Padding().Horizontal();
}

float Grid::PreferredHeight(float width) const
{
    return Measure(PlacedChildren(), width - Padding().Horizontal()).extent.y + Padding().Vertical();
}

void Grid::Arrange(Vector2 size)
{
    const std::vector<Rect*> children = PlacedChildren();
    const Vector2 room = size - Padding().Total();
    const Cells cells = Measure(children, room.x);
    const auto fraction = Alignment().fraction;
    const Vector2 first = (room - cells.extent) * Vector2{fraction[0].value_or(0), fraction[1].value_or(0)};
    for (int index = 0; index < std::ssize(children); ++index) {
        const Vector2 cell{static_cast<float>(index % cells.columns), static_cast<float>(index / cells.columns)};
        Place(*children[index], first + cell * (cells.size + Spacing()), cells.size);
    }
}

Grid::Cells Grid::Measure(const std::vector<Rect*>& children, std::optional<float> room) const
{
    const int count = static_cast<int>(children.size());
    if (count == 0)
        return {};

    Cells cells{CellSize(), Columns() > 0 ? Columns() : count, {}};
    if (CellSize().x <= 0 && Columns() > 0 && room) {
        cells.size.x = (*room + Spacing().x) / static_cast<float>(Columns()) - Spacing().x;
    } else if (CellSize().x <= 0) {
        for (const Rect* child : children)
            cells.size.x = std::max(cells.size.x, OwnLength(*child, 0, 0));
    }
    if (CellSize().y <= 0) {
        for (const Rect* child : children)
            cells.size.y = std::max(cells.size.y, OwnLength(*child, 1, cells.size.x));
    }

    const Vector2 pitch = cells.size + Spacing();
    if (Columns() <= 0 && room && pitch.x > 0)
        cells.columns = std::max(1, FloorToInt((*room + Spacing().x + FittingTolerance) / pitch.x));
    const int rows = (count - 1) / cells.columns + 1;
    cells.extent = pitch * Vector2{static_cast<float>(std::min(cells.columns, count)), static_cast<float>(rows)};
    cells.extent -= Spacing();
    return cells;
}

} // namespace Engine
