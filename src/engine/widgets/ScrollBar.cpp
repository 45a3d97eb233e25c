#include "engine/widgets/ScrollBar.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"

namespace Engine {

REGISTER_COMPONENT(ScrollBar, TouchArea);

void ScrollBar::Show(float position, float visibleShare)
{
    SetActive(visibleShare < 1);
    const int axis = Axis();
    const float trackLength = std::max(1.0f, _handle->ParentRect()->Size()[axis]);
    const float length = Clamp01(std::max(visibleShare, _shortestHandle / trackLength));

    Vector2 min{0, 0};
    Vector2 max{1, 1};
    min[axis] = Clamp01(position) * (1 - length);
    max[axis] = min[axis] + length;
    _handle->SetAnchors(min, max);
}

void ScrollBar::OnPointerDown(const PointerEvent& event)
{
    const float from = _handle->AnchorMin()[Axis()];
    const float to = _handle->AnchorMax()[Axis()];
    const float finger = FractionAt(event.position);
    // Only a drag that begins on the handle moves the handle. Any other drag goes to the list, because a finger that
    // scrolls the list often goes down beside the handle.
    _isHeld = finger >= from && finger <= to;
    _grip = _isHeld ? finger - from : (to - from) / 2;
}

void ScrollBar::OnPointerClick(const PointerEvent& event)
{
    if (!_isHeld)
        OnDrag(event);
}

void ScrollBar::OnDrag(const PointerEvent& event)
{
    const float length = (_handle->AnchorMax() - _handle->AnchorMin())[Axis()];
    OnDragged.Invoke(InverseLerp(0, 1 - length, FractionAt(event.position) - _grip));
}

int ScrollBar::Axis() const
{
    return GetRect()->Height() > GetRect()->Width() ? 1 : 0;
}

float ScrollBar::FractionAt(Vector2 screenPoint) const
{
    const Rect& track = *_handle->ParentRect();
    return track.Bounds().FractionOf(track.FromWorld(screenPoint).XY())[Axis()];
}

} // namespace Engine
