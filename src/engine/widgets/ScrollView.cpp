#include "engine/widgets/ScrollView.h"

#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/widgets/ScrollBar.h"

namespace Engine {

REGISTER_COMPONENT(ScrollView, TouchArea);

namespace {

constexpr int Axes[] = {0, 1};
constexpr float SpeedLeftAfterASecond = 0.135f;
constexpr float RestingSpeed = 4;
constexpr float AimableSpeed = 400;  // units per second; a row of a faster list passes too quickly to be tapped
constexpr float SpeedSmoothing = 20; // rate in 1/s at which the measured speed follows the speed of the finger
constexpr float SpringRate = 20;     // rate in 1/s at which a critically damped spring pulls the content back
constexpr float Stiffness = 0.55f;
constexpr float Hairline = 0.05f;
constexpr float UnitsPerNotch = 120;
constexpr float UnitsPerArrow = 240;
constexpr float PageShare = 0.85f;

// How far the content follows a finger that goes on pulling after the content's end was reached. The further the finger
// goes, the less the content follows, and never by more than the viewport's length.
float StretchFor(float overdrag, float viewLength)
{
    const float pull = std::abs(overdrag) * Stiffness;
    return std::copysign(viewLength * pull / (pull + viewLength), overdrag);
}

float OverdragFor(float stretch, float viewLength)
{
    return stretch * viewLength / std::max(1.0f, viewLength - std::abs(stretch)) / Stiffness;
}

float EdgeTowards(float way, int axis, const Box& box)
{
    return (way > 0 ? box.Max() : box.Min())[axis];
}

} // namespace

Ref<Rect> ScrollView::Viewport() const
{
    return _viewport ? Ref<Rect>(_viewport) : GetRect();
}

Vector2 ScrollView::Position() const
{
    const Vector2 hiddenBefore = Viewport()->Bounds().Min() - ContentBox().Min();
    const Vector2 travel = Travel();
    return {travel.x > 0 ? hiddenBefore.x / travel.x : 0, travel.y > 0 ? hiddenBefore.y / travel.y : 1};
}

void ScrollView::SetPosition(Vector2 position)
{
    for (const int axis : Axes)
        SetPositionAlong(axis, position[axis]);
}

void ScrollView::SetPositionAlong(int axis, float position)
{
    const float wantedStart = Viewport()->Bounds().Min()[axis] - position * Travel()[axis];
    Shift(axis, wantedStart - ContentBox().Min()[axis]);
    _velocity[axis] = 0;
}

void ScrollView::Reveal(const Rect& rect)
{
    const Box view = Viewport()->Bounds();
    const Box box = BoxInViewport(rect);
    for (const int axis : Axes)
        if (CanScroll(axis))
            ShiftWithinEnds(axis, Clamp(0.0f, (view.Min() - box.Min())[axis], (view.Max() - box.Max())[axis]));
}

bool ScrollView::ScrollTowards(Vector2 direction, Ref<Rect> aim)
{
    const int axis = direction.x != 0 ? 0 : 1;
    const float way = direction[axis]; // 1 or -1
    // The edge that should come into view: the nearer edge of `aim` or, without `aim`, the end of the content.
    const float goal = aim ? EdgeTowards(-way, axis, BoxInViewport(*aim)) : EdgeTowards(way, axis, ContentBox());
    const float hidden = way * (goal - EdgeTowards(way, axis, Viewport()->Bounds()));
    if (!CanScroll(axis) || hidden < UnitsPerNotch)
        return false;
    ShiftWithinEnds(axis, -way * UnitsPerArrow);
    return true;
}

bool ScrollView::IsMovingFast() const
{
    return _velocity.Length() > AimableSpeed;
}

bool ScrollView::WantsDrag(Vector2 direction) const
{
    return CanScroll(std::abs(direction.x) > std::abs(direction.y) ? 0 : 1);
}

void ScrollView::OnBeginDrag(const PointerEvent& event)
{
    if (IsDragging())
        return;
    _draggingPointer = event.pointerId;
    for (const int axis : Axes)
        _overdrag[axis] = OverdragFor(-WayBackInside(axis), Viewport()->Size()[axis]);
    OnDragBegan.Invoke();
}

// Uses the finger's movement, not its position, so that other code may move the content during a drag.
void ScrollView::OnDrag(const PointerEvent& event)
{
    if (_draggingPointer != event.pointerId)
        return;
    const Rect& viewport = *Viewport();
    const Vector2 movement =
        (viewport.FromWorld(event.position) - viewport.FromWorld(event.position - event.movement)).XY();
    _draggedThisFrame += movement;

    for (const int axis : Axes) {
        if (!CanScroll(axis))
            continue;
        Shift(axis, WayBackInside(axis));
        Shift(axis, _overdrag[axis] + movement[axis]);
        const float beyond = -WayBackInside(axis);
        _overdrag[axis] = _elastic ? beyond : 0;
        Shift(axis, StretchFor(_overdrag[axis], viewport.Size()[axis]) - beyond);
    }
}

void ScrollView::OnEndDrag(const PointerEvent& event)
{
    if (_draggingPointer == event.pointerId)
        _draggingPointer.reset();
}

void ScrollView::OnScroll(const PointerEvent& event)
{
    const int axis = MainAxis();
    if (CanScroll(axis))
        ShiftWithinEnds(axis, (axis == 1 ? -event.scroll.y : event.scroll.y - event.scroll.x) * UnitsPerNotch);
}

bool ScrollView::OnKey(KeyStroke stroke)
{
    const int axis = MainAxis();
    const float page = Viewport()->Size()[axis] * PageShare;
    const float forwards = stroke.key == Key::PageDown ? page
                           : stroke.key == Key::PageUp ? -page
                           : stroke.key == Key::End    ? Travel()[axis]
                           : stroke.key == Key::Home   ? -Travel()[axis]
                                                       : 0;
    if (forwards == 0 || !CanScroll(axis))
        return false;
    ShiftWithinEnds(axis, axis == 1 ? forwards : -forwards);
    return true;
}

void ScrollView::OnWake()
{
    if (_horizontalBar)
        _horizontalBar->OnDragged.Add(this, [this](float position) { SetHorizontalPosition(position); });
    if (_verticalBar)
        _verticalBar->OnDragged.Add(this, [this](float position) { SetVerticalPosition(position); });
}

void ScrollView::OnInactive()
{
    _draggingPointer.reset();
    StopMovement();
}

void ScrollView::UpdateLate()
{
    const float seconds = Clock::RealDelta();
    const Vector2 dragged = std::exchange(_draggedThisFrame, {});
    for (const int axis : Axes) {
        if (!IsAxisOn(axis))
            _velocity[axis] = 0;
        else if (!IsDragging() && dragged[axis] == 0) // the glide starts in the frame after the last movement
            Glide(axis, seconds);
        else if (IsDragging() && _inertia && CanScroll(axis) && seconds > 0)
            _velocity[axis] = Lerp(_velocity[axis], dragged[axis] / seconds, SpeedSmoothing * seconds);
    }
    TellMovement();
}

void ScrollView::Glide(int axis, float seconds)
{
    float& speed = _velocity[axis];
    const float wayBack = WayBackInside(axis);
    if (wayBack == 0) {
        speed = std::abs(speed) < RestingSpeed ? 0 : speed * std::pow(SpeedLeftAfterASecond, seconds);
        Shift(axis, speed * seconds);
        if (!_elastic && WayBackInside(axis) != 0)
            ShiftWithinEnds(axis, 0);
        return;
    }

    // There is a gap between the end of the content and the edge of the viewport. A spring pulls the content back. When
    // less than one unit is left and the content is slow, it jumps to its place.
    const bool isNearlyBack = std::abs(wayBack) < 1 && std::abs(speed) < 10 * RestingSpeed;
    if (!_elastic || !CanScroll(axis) || isNearlyBack)
        return ShiftWithinEnds(axis, 0);
    const float decay = std::exp(-SpringRate * seconds);
    const float push = (speed - SpringRate * wayBack) * seconds;
    speed = (speed - SpringRate * push) * decay;
    Shift(axis, wayBack + (push - wayBack) * decay);
}

void ScrollView::TellMovement()
{
    const std::pair now{BoxInViewport(*_content), Viewport()->Bounds()};
    if (std::exchange(_toldContentAndViewport, now) == now)
        return;
    const Vector2 position = Position();
    const Vector2 view = now.second.Size();
    const Vector2 visibleShare = view / (view + Travel());
    if (_horizontalBar)
        _horizontalBar->Show(position.x, visibleShare.x);
    if (_verticalBar)
        _verticalBar->Show(position.y, visibleShare.y);
    OnMoved.Invoke(position);
}

// Uses local positions, because world positions are of no use while an opening popup scales everything in it to zero.
Box ScrollView::BoxInViewport(const Rect& rect) const
{
    Box box = rect.Bounds();
    for (const Rect* step = &rect; step && step != Viewport().Get(); step = step->ParentRect()) {
        const Vector2 scale = step->Scale().XY();
        box = Box::FromCorners(box.Min() * scale, box.Max() * scale).Moved(step->LocalPosition().XY());
    }
    return box;
}

// The content's place in the viewport. Content that is smaller than the viewport counts as if it filled the viewport.
// It is extended on the side away from its pivot: if the pivot is at the top, downwards.
Box ScrollView::ContentBox() const
{
    const Box box = BoxInViewport(*_content);
    const Vector2 size = Max(box.Size(), Viewport()->Size());
    return Box::FromSize(box.Min() - (size - box.Size()) * _content->Pivot(), size);
}

Vector2 ScrollView::Travel() const
{
    const Vector2 travel = ContentBox().Size() - Viewport()->Size();
    return {travel.x < Hairline ? 0 : travel.x, travel.y < Hairline ? 0 : travel.y};
}

float ScrollView::WayBackInside(int axis) const
{
    const Box view = Viewport()->Bounds();
    const Box content = ContentBox();
    const float way = Clamp(0.0f, (view.Max() - content.Max())[axis], (view.Min() - content.Min())[axis]);
    // Far down a long list, a float cannot represent small distances. So a distance that may be a rounding error counts
    // as 0.
    const float precision = std::max(Hairline, content.Size()[axis] * std::numeric_limits<float>::epsilon() * 2);
    return std::abs(way) < precision ? 0 : way;
}

void ScrollView::Shift(int axis, float distance)
{
    if (distance == 0)
        return;
    Vector2 position = _content->Position();
    position[axis] += distance;
    _content->SetPosition(position);
}

void ScrollView::ShiftWithinEnds(int axis, float distance)
{
    Shift(axis, distance);
    Shift(axis, WayBackInside(axis));
    _velocity[axis] = 0;
}

} // namespace Engine
