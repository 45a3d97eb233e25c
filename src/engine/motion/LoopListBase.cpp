#include "engine/motion/LoopListBase.h"

#include "core/Numbers.h"
#include "engine/app/Frame.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/Clone.h"
#include "engine/widgets/KeyFocus.h"
#include "engine/widgets/ScrollBar.h"
#include "engine/widgets/Selectable.h"

#include <algorithm>

namespace Engine {

REGISTER_COMPONENT(LoopCellBase);
REGISTER_COMPONENT(LoopListBase, TouchArea);

namespace {

constexpr float SmallestSpacing = 0.01f;

// In items. Cells are created for a range that is this much larger than needed, because rounding errors could otherwise
// make a cell at the edge of the range appear and disappear.
constexpr float EdgeTolerance = 1e-3f;

} // namespace

void LoopCellBase::UpdatePosition(float place)
{
    const Ref<Rect> rect = GetRect();
    if (_extent.x != 0)
        rect->SetX((place - 0.5f) * _extent.x);
    else
        rect->SetY((place - 0.5f) * _extent.y);
}

float LoopListBase::Position() const
{
    const int slot = RoundToInt(_position);
    return _loops && _count > 0 ? _position + static_cast<float>(IndexOf(slot) - slot) : _position;
}

void LoopListBase::SetLoops(bool loops)
{
    StopMotion();
    _position = static_cast<float>(std::max(0, _selectedIndex));
    _loops = loops;
    LayOut(true);
}

void LoopListBase::UpdatePosition(float position)
{
    _position = position;
    LayOut(false);
    OnMoved.Invoke(Position());
}

void LoopListBase::SetCount(int count)
{
    if (count != _count) {
        // A scroll that is under way would now end at another item, or at none.
        StopMotion();
        _position = static_cast<float>(Clamp(_selectedIndex, 0, std::max(0, count - 1)));
        _count = count;
    }
    if (!std::exchange(_isFollowingFrames, true)) {
        // This is done here, and not in OnStart() and UpdateLate(), so that derived classes can override OnStart() and
        // UpdateLate() without calling the base.
        Frame::Hook(FrameStep::Late, this, [this] { EndFrame(); });
        if (_scrollBar) {
            _scrollBar->OnDragged.Add(this, [this](float fraction) {
                if (_isScrollable)
                    JumpTo(RoundToInt((_isVertical ? 1 - fraction : fraction) * static_cast<float>(_count - 1)));
            });
        }
    }
    LayOut(true);
}

void LoopListBase::LayOut(bool refills)
{
    if (const Ref<Node> pattern = CellTemplate())
        pattern->SetActive(false);
    _laidOutView = ViewLength();
    _laidOutExtent = Extent();
    const float middle = PositionInTheMiddle();
    const auto [first, last] = SlotsAround(middle);
    ReleaseCellsOutside(first, last);
    for (int slot = first; slot <= last; ++slot)
        ShowSlot(slot, middle, refills);
    for (const Ref<LoopCellBase>& cell : std::vector(_cells)) {
        if (cell)
            cell->SetActive(cell->_slot.has_value());
    }
    ShowScrollBar();
    KeepFocusInTheMiddle();

    const int selected = _count == 0 ? -1 : IndexOf(RoundToInt(_position));
    if (std::exchange(_selectedIndex, selected) != selected)
        OnSelected.Invoke(selected);
}

// Returns the first and the last slot that need a cell while this position is in the middle of the view.
std::pair<int, int> LoopListBase::SlotsAround(float middle) const
{
    const float reach = 0.5f / Spacing() + 1 + EdgeTolerance;
    const int first = CeilToInt(middle - reach);
    const int last = FloorToInt(middle + reach);
    if (_loops && _count > 0)
        return {first, last};
    return {std::max(first, 0), std::min(last, _count - 1)};
}

void LoopListBase::ReleaseCellsOutside(int first, int last)
{
    std::erase(_cells, nullptr);
    for (const Ref<LoopCellBase>& cell : _cells) {
        if (cell->_slot < first || cell->_slot > last) {
            cell->_slot.reset();
            cell->_index = -1;
            cell->_isInTheMiddle = false;
        }
    }
}

void LoopListBase::ShowSlot(int slot, float middle, bool refills)
{
    const Ref<LoopCellBase> cell = CellFor(slot);
    const bool isNewThere = std::exchange(cell->_slot, slot) != slot;
    cell->_index = IndexOf(slot);
    cell->_isInTheMiddle = slot == RoundToInt(_position);
    if (isNewThere || refills)
        Fill(*cell);
    cell->_extent = _laidOutExtent;
    cell->UpdatePosition(0.5f + (static_cast<float>(slot) - middle) * Spacing());
}

float LoopListBase::PositionInTheMiddle() const
{
    if (!_fillsView || _loops || _count == 0)
        return _position;
    const auto last = static_cast<float>(_count - 1);
    const float fromTheEdge = Clamp((ViewLength() / Pitch() - 1) / 2, 0.0f, last / 2);
    const float inside = Clamp(_position, 0.0f, last);
    // A selected item is shown in the middle of the view, but the first and the last item at its edge. Near the ends of
    // the list, the place of the selected item shifts gradually from the middle to the edge, so the list moves more
    // slowly than the finger. If all items fit into the view, the list does not move at all.
    const float way = std::min(2 * fromTheEdge, last / 2);
    const float fromNearestEnd = std::min(inside, last - inside);
    const float shift = fromNearestEnd < way ? fromTheEdge * (1 - fromNearestEnd / way) : 0;
    return _position + (inside < last / 2 ? shift : -shift);
}

float LoopListBase::ViewLength() const
{
    const Ref<Node> pattern = _fillsView ? CellTemplate() : nullptr;
    return pattern ? pattern->Parent()->GetRect()->Size()[_isVertical ? 1 : 0] : 0;
}

// Returns the cell that is in this slot already, or else an unused cell, or else a new one.
Ref<LoopCellBase> LoopListBase::CellFor(int slot)
{
    for (const std::optional<int> wanted : {std::optional(slot), std::optional<int>()}) {
        const auto found = std::ranges::find_if(_cells, [wanted](const auto& cell) { return cell->_slot == wanted; });
        if (found != _cells.end())
            return *found;
    }
    const Ref<Node> pattern = CellTemplate();
    if (!pattern || !pattern->Get<LoopCellBase>())
        throw std::logic_error("The list '" + GetNode()->Path()
                               + "' has no template, or its template is not a LoopCell");
    const Ref<Node> copy = Clone(pattern);
    const Ref<LoopCellBase> cell = _cells.emplace_back(copy->Get<LoopCellBase>());
    Adopt(*cell);
    copy->SetActive(true);
    return cell;
}

int LoopListBase::IndexOf(int slot) const
{
    return _loops ? (slot % _count + _count) % _count : Clamp(slot, 0, _count - 1);
}

// Returns the vector from the start of the viewport to its end, in canvas units. The vector points to the right or
// downwards, because the later items are there.
Vector2 LoopListBase::Extent() const
{
    const float length = _viewportLength > 0 ? *_viewportLength : GetRect()->Size()[_isVertical ? 1 : 0];
    return _isVertical ? Vector2{0, -length} : Vector2{length, 0};
}

float LoopListBase::Spacing() const
{
    return std::max(*_spacing, SmallestSpacing);
}

float LoopListBase::Pitch() const
{
    const Vector2 extent = Extent();
    return Spacing() * std::abs(extent.x + extent.y);
}

void LoopListBase::FocusMiddle()
{
    const auto middle = std::ranges::find_if(_cells, [](const auto& cell) { return cell && cell->IsInTheMiddle(); });
    if (middle == _cells.end())
        return;
    for (const Ref<Selectable>& widget : (*middle)->GetNode()->FindAll<Selectable>())
        if (widget->IsFocusable())
            return KeyFocus::Set(widget);
}

// When the keyboard focus is on a cell that has left the middle, moves the focus to the cell that is now in the middle.
// So the keys always act on the selected item.
void LoopListBase::KeepFocusInTheMiddle()
{
    const Ref<Selectable> focused = KeyFocus::Current();
    const auto cell = focused ? focused->GetNode()->FindAbove<LoopCellBase>() : nullptr;
    if (cell && !cell->IsInTheMiddle() && cell->IsWithin(*GetNode()))
        FocusMiddle();
}

void LoopListBase::ShowScrollBar()
{
    if (!_scrollBar)
        return;
    const float fraction = InverseLerp(0, static_cast<float>(_count - 1), Position());
    _scrollBar->Show(_isVertical ? 1 - fraction : fraction, 1 / static_cast<float>(std::max(1, _count)));
}

} // namespace Engine
