#include "ui/gestures/SwipeDetector.h"

#include "ui/screen/ScreenUtility.h"

REGISTER_COMPONENT(SwipeDetector, TouchArea);

const EnumTable& DescribeEnum(SwipeDetector::Direction)
{
    using enum SwipeDetector::Direction;
    static const EnumTable table{{Left, "Left"}, {Right, "Right"}, {Up, "Up"}, {Down, "Down"}};
    return table;
}

void SwipeDetector::OnPointerDown(const PointerEvent&)
{
    _isInvoked = false;
}

void SwipeDetector::OnDrag(const PointerEvent& event)
{
    const Vector2 inches = (event.position - event.pressPosition) / ScreenUtility::DPI();
    const bool isUpright = std::abs(inches.y) > _threshold;
    if (_isInvoked || !(isUpright || std::abs(inches.x) > _threshold))
        return;
    _isInvoked = true;
    if (isUpright)
        _onSwipe.Emit(inches.y > 0 ? Direction::Up : Direction::Down);
    else
        _onSwipe.Emit(inches.x > 0 ? Direction::Right : Direction::Left);
}

void SwipeDetector::OnPointerUp(const PointerEvent& event)
{
    if (!_isInvoked && !event.dragging)
        _onPush.Emit();
}

bool SwipeDetector::OnKey(KeyStroke stroke)
{
    constexpr std::array Arrows{Key::Left, Key::Right}; // in the order of Direction
    const auto arrow = std::ranges::find(Arrows, stroke.key);
    if (arrow == Arrows.end())
        return false;
    _onSwipe.Emit(static_cast<Direction>(arrow - Arrows.begin()));
    return true;
}
