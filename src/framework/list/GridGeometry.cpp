#include "framework/list/GridGeometry.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"

namespace Orvel::List {
namespace {

// In seconds. A scroll that should take less time than this jumps almost to the target. Only the last canvas unit is
// animated.
constexpr float ShortestGlide = 0.1f;

} // namespace

float GridGeometry::GetContentPosition() const
{
    return _contentRectTransform ? _contentRectTransform->Position()[_axis] : 0;
}

// The list has only a few views, which show other items while it scrolls. This function decides which items they show.
// The first view is one line above the visible part of the list. Once the last view shows the last item, the views do
// not move on.
//
// A scroll to an item can move the content beyond an end of the list. The scroll view then moves the content back, but
// OnScroll() is not always called again for this. So this call already chooses the items for the position to which the
// content returns.
void GridGeometry::OnScroll()
{
    if (ViewCount() == 0)
        return;
    const float scrolled = Flip(HeldWithinEnds(GetContentPosition()));
    const int leadingLine = Truncate((scrolled - (*_padding)[_axis]) / Pitch());
    const int wanted = Clamp(leadingLine - 1, 0, ItemCount()) * _itemsPerLine;
    const int head = FirstListItemID();
    MoveHeadTo(wanted < head ? wanted : std::max(head, std::min(wanted, ItemCount() - ViewCount())));
}

Vector2 GridGeometry::GetMaxContentSize()
{
    const int across = 1 - _axis;
    const Vector2 room = _viewPort->Size() + *_spacing - *_padding;
    _itemsPerLine = std::max(1, Truncate(room[across] / _itemAndSpacingSize[across]));

    Vector2 steps;
    steps[across] = static_cast<float>(_itemsPerLine - 1);
    steps[_axis] = static_cast<float>((ItemCount() - 1) / _itemsPerLine);
    return _itemAndSpacingSize * steps + _itemSize + 2 * *_padding;
}

int GridGeometry::VisibleLineCount() const
{
    return CeilToInt(_viewPort->Size()[_axis] / Pitch());
}

int GridGeometry::GetListCount() const
{
    return _itemsPerLine * (VisibleLineCount() + _nodeMarginSize);
}

bool GridGeometry::ScrollTo(int index, const ScrollSnapOptions& options)
{
    const std::optional<float> target = ItemCount() > 0 ? TargetPosition(index, options.Mode) : std::nullopt;
    if (!target)
        return false;
    _scrollTweener.Complete();
    if (options.SnapDuration < ShortestGlide)
        MoveContent(*target + 1);
    GlideTo(*target, options);
    return true;
}

float GridGeometry::ScrollTo(float contentPosition, const ScrollSnapOptions& options)
{
    if (ItemCount() == 0)
        return 0;
    const float target = HeldWithinEnds(contentPosition);
    _scrollTweener.Complete();
    GlideTo(target, options);
    return target;
}

float GridGeometry::HeldWithinEnds(float contentPosition) const
{
    const float travel = std::max(0.0f, _contentRectTransform->Size()[_axis] - _viewPort->Size()[_axis]);
    return Flip(Clamp(Flip(contentPosition), 0.0f, travel));
}

std::optional<float> GridGeometry::TargetPosition(int index, ScrollSnapMode mode) const
{
    const float lineStart = Pitch() * static_cast<float>(index / _itemsPerLine);
    const float view = _viewPort->Size()[_axis];
    const float scrolled = Flip(GetContentPosition());
    const float itemStart = lineStart + (*_padding)[_axis];

    switch (mode) {
    case ScrollSnapMode::ClosestContentsRect:
        if (scrolled > lineStart)
            return Flip(lineStart);
        if (scrolled + view < lineStart + Pitch())
            return Flip(lineStart + Pitch() - view);
        return std::nullopt;
    case ScrollSnapMode::TopLeft:
        return Flip(lineStart);
    case ScrollSnapMode::Center:
        return view / 2 < itemStart ? Flip(itemStart + _itemSize[_axis] / 2 - view / 2) : -1;
    case ScrollSnapMode::StoredPosition:
        return _storedPosition;
    }
    return 0;
}

void GridGeometry::MoveContent(float position)
{
    Vector2 place = _contentRectTransform->Position();
    place[_axis] = position;
    _contentRectTransform->SetPosition(place);
}

void GridGeometry::GlideTo(float position, const ScrollSnapOptions& options)
{
    const auto content = _axis == 1 ? Animated::Y(_contentRectTransform) : Animated::X(_contentRectTransform);
    _scrollTweener = Animate(this, content, position, options.SnapDuration,
                             {.ease = options.EaseType, .delay = options.DelayTime, .onDone = [this] { OnScroll(); }});
}

int GridGeometry::CalculateHeadIndex(float contentPosition) const
{
    return _itemsPerLine * Truncate(Flip(contentPosition) / Pitch());
}

bool GridGeometry::IsTopLeft(int index) const
{
    return _itemsPerLine == 0 || index % _itemsPerLine == 0;
}

Vector2 GridGeometry::GetListItemPosition(int id) const
{
    Vector2 steps;
    steps[_axis] = static_cast<float>(id / _itemsPerLine);
    steps[1 - _axis] = static_cast<float>(id % _itemsPerLine);
    return (_itemAndSpacingSize * steps + *_padding) * Vector2{1, -1};
}

} // namespace Orvel::List
