// Moves a LoopList. The list moves when code calls ScrollTo(), when the player uses a finger, the wheel or the keys,
// and for a while after a finger has thrown it.

#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"
#include "engine/motion/LoopListBase.h"
#include "engine/widgets/KeyFocus.h"
#include "engine/widgets/Selectable.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

constexpr float ShareBeyondEnds = 0.1f;
constexpr float SpeedLeftAfterASecond = 0.03f;
constexpr float SnapSpeed = 0.5f; // items per second; a list that is slower snaps to an item
constexpr float SnapSeconds = 0.3f;
constexpr float SlowestFlick = 400; // units per second
// When neighbouring items are at most this far apart, in units, each notch of the wheel scrolls by one item. When they
// are further apart, a whole movement of the wheel scrolls by only one item, however many notches it has.
constexpr float PageSpacing = 240;

// How quickly the measured speed of a dragged list adapts to the speed of the finger. After 1 / SpeedFollowing seconds,
// it has adapted by about two thirds.
constexpr float SpeedFollowing = 20;

bool IsDown(int pointerId)
{
    return std::ranges::any_of(Input::Touches(), [pointerId](const Touch& touch) {
        return touch.id == pointerId && touch.phase != TouchPhase::Ended && touch.phase != TouchPhase::Cancelled;
    });
}

} // namespace

void LoopListBase::SetScrollable(bool isScrollable)
{
    _isScrollable = isScrollable;
    if (!isScrollable && (_draggingPointer || _touchingPointer))
        Snap();
}

void LoopListBase::ScrollTo(int index, float seconds, Ease ease)
{
    if (_count == 0)
        return;
    if (!_loops)
        return ScrollToSlot(IndexOf(index), seconds, ease);

    // When both directions are equally long, the list goes backwards if `index` is lower than the index of the present
    // item, and forwards otherwise. So in a list of two items, ScrollTo(-1) goes backwards from item 0.
    const int here = RoundToInt(_position);
    int way = (index - IndexOf(here)) % _count;
    if (2 * std::abs(way) > _count)
        way += way > 0 ? -_count : _count;
    ScrollToSlot(here + way, seconds, ease);
}

void LoopListBase::OnPrepareDrag(const PointerEvent& event)
{
    if (!_isScrollable || _draggingPointer)
        return;
    const int target = Target();
    StopMotion();
    _scrollTarget = target;
    _touchingPointer = event.pointerId;
}

bool LoopListBase::WantsDrag(Vector2 direction) const
{
    return _isScrollable && _count > 0 && (std::abs(direction.y) > std::abs(direction.x)) == _isVertical;
}

void LoopListBase::OnBeginDrag(const PointerEvent& event)
{
    if (!_isScrollable || _draggingPointer || _count == 0)
        return;
    _scrollTarget = Target();
    StopMotion();
    _draggingPointer = event.pointerId;
    const float inside = _loops ? _position : Clamp(_position, 0.0f, static_cast<float>(_count - 1));
    _fingerPosition = inside + (_position - inside) / ShareBeyondEnds;
}

void LoopListBase::OnDrag(const PointerEvent& event)
{
    const Vector2 perItem = Extent() * _spacing;
    if (_draggingPointer != event.pointerId || perItem.SquaredLength() == 0)
        return;
    const Rect& rect = *GetRect();
    const Vector2 movement = (rect.FromWorld(event.position) - rect.FromWorld(event.position - event.movement)).XY();
    const float items = -Dot(movement, perItem) / perItem.SquaredLength();
    _draggedThisFrame += items;
    _fingerPosition += items;
    const float inside = _loops ? _fingerPosition : Clamp(_fingerPosition, 0.0f, static_cast<float>(_count - 1));
    UpdatePosition(inside + (_fingerPosition - inside) * ShareBeyondEnds);
}

void LoopListBase::OnEndDrag(const PointerEvent& event)
{
    if (_draggingPointer != event.pointerId)
        return;
    _draggingPointer.reset();
    const float way = -Dot(event.position - event.pressPosition, Extent());
    const bool isFlick = way * _velocity > 0 && std::abs(_velocity) * Pitch() > SlowestFlick;
    const int onwards = _velocity > 0 ? 1 : -1;
    // When each item fills the view, a flick alone is far too slow to reach the next item. So the list is scrolled
    // there.
    if (isFlick && (RoundToInt(SnapPosition()) - _scrollTarget) * onwards <= 0)
        ScrollToSlot(_scrollTarget + onwards, SnapSeconds, Ease::OutCubic);
    else if (std::abs(_velocity) < SnapSpeed)
        Snap();
}

void LoopListBase::OnScroll(const PointerEvent& event)
{
    if (event.beginsScroll) {
        _wheeled = 0;
        _hasTurnedPage = false;
    }
    _wheeled += _isVertical ? -event.scroll.y : event.scroll.x - event.scroll.y;
    const int items = RoundToInt(_wheeled);
    _wheeled -= static_cast<float>(items);
    if (items == 0)
        return;
    // A swipe on a trackpad sends ten notches or more. When the items are as wide as pages, the whole swipe scrolls by
    // only one item.
    if (Pitch() <= PageSpacing)
        StepBy(items);
    else if (!std::exchange(_hasTurnedPage, true))
        StepBy(items > 0 ? 1 : -1);
}

// The arrows only arrive here while the keyboard focus is in this list, or while no widget has the focus. When no
// widget has the focus, the middle cell gets it.
bool LoopListBase::OnKey(KeyStroke stroke)
{
    const bool isBack = stroke.key == (_isVertical ? Key::Up : Key::Left);
    const bool isOn = stroke.key == (_isVertical ? Key::Down : Key::Right);
    if (!(isBack || isOn) || !StepBy(isBack ? -1 : 1))
        return false;
    if (const Ref<Selectable> focused = KeyFocus::Current(); !focused || !focused->IsWithin(*GetNode()))
        FocusMiddle();
    return true;
}

void LoopListBase::StopMotion()
{
    _scrolling.Stop();
    _touchingPointer.reset();
    _draggingPointer.reset();
    _draggedThisFrame = 0;
    _velocity = 0;
}

void LoopListBase::ScrollToSlot(int slot, float seconds, Ease ease)
{
    StopMotion();
    _scrollTarget = _loops ? slot : Clamp(slot, 0, std::max(0, _count - 1));
    const auto target = static_cast<float>(_scrollTarget);
    if (!_hasBeenDrawn || !(seconds > 0))
        return UpdatePosition(target);
    const auto position = Animated::From(_position, [this](float value) { UpdatePosition(value); });
    _scrolling = Animate(this, position, target, seconds, {.ease = ease});
}

// The slot to which the list is scrolling, or else the nearest one. When a finger touches the list without dragging it,
// the scroll is interrupted, but the target stays the same.
int LoopListBase::Target() const
{
    return _scrolling.IsRunning() || _touchingPointer ? _scrollTarget : RoundToInt(_position);
}

// Scrolls on by this many items. Counts from the slot to which the list is already scrolling, so that quick key presses
// add up. Returns false when the player cannot move the list now.
bool LoopListBase::StepBy(int items)
{
    if (!_isScrollable || _count < 2 || _draggingPointer)
        return false;
    ScrollToSlot(Target() + items, SnapSeconds, Ease::OutCubic);
    return true;
}

void LoopListBase::Snap()
{
    const int target = Target();
    if (_position == static_cast<float>(target))
        return StopMotion();
    ScrollToSlot(target, SnapSeconds, Ease::OutCubic);
}

void LoopListBase::EndFrame()
{
    if (!IsActiveAndEnabled()) {
        if (_draggingPointer || _touchingPointer || _velocity != 0)
            ScrollToSlot(Target(), 0, Ease::Linear);
        return;
    }
    _hasBeenDrawn = true;
    if (Extent() != _laidOutExtent || ViewLength() != _laidOutView)
        LayOut(false);

    const float seconds = Clock::RealDelta();
    const float dragged = std::exchange(_draggedThisFrame, 0.0f);
    if (_draggingPointer)
        _velocity = Lerp(_velocity, dragged / seconds, SpeedFollowing * seconds);
    else if (_touchingPointer && !IsDown(*_touchingPointer))
        Snap(); // the finger has stopped the list, and was lifted without dragging it
    else if (_velocity != 0 && dragged == 0)
        SlowDown(seconds); // when `dragged` is not 0, OnDrag() has already moved the list in this frame
}

void LoopListBase::SlowDown(float seconds)
{
    _velocity *= std::pow(SpeedLeftAfterASecond, seconds);
    const bool isBeyondAnEnd = !_loops && (_position < 0 || _position > static_cast<float>(_count - 1));
    if (isBeyondAnEnd || std::abs(_velocity) < SnapSpeed)
        return Snap();
    const float next = _position + _velocity * seconds;
    const float inside = _loops ? next : Clamp(next, 0.0f, static_cast<float>(_count - 1));
    UpdatePosition(inside + (next - inside) * ShareBeyondEnds);
}

// The position at which the list will have become slow enough to snap.
float LoopListBase::SnapPosition() const
{
    const float way = std::max(0.0f, std::abs(_velocity) - SnapSpeed) / -std::log(SpeedLeftAfterASecond);
    return _position + std::copysign(way, _velocity);
}

} // namespace Engine
