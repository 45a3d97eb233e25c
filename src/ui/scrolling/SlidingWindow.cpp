#include "ui/scrolling/SlidingWindow.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Graphic.h"
#include "engine/motion/Sequence.h"

REGISTER_COMPONENT(SlidingWindow);

const EnumTable& DescribeEnum(SlidingDirection)
{
    using enum SlidingDirection;
    static const EnumTable table{{Left, "Left"}, {Right, "Right"}, {Upper, "Upper"}, {Down, "Down"}};
    return table;
}

void SlidingWindow::Toggle()
{
    using enum SlidingDirection;
    _slide.Complete();
    _cover->SetEnabled(!_isOpen);

    const bool isSideways = _slideDirection == Left || _slideDirection == Right;
    const int axis = isSideways ? 0 : 1;
    const float sign = _slideDirection == Left || _slideDirection == Upper ? -1 : 1;
    const float end = _startPosition[axis] + (_isOpen ? 0 : sign * _windowRect->Size()[axis]);
    const float alpha = _isOpen ? 0 : 1;

    Sequence slide;
    slide.Append(isSideways ? Animated::X(_windowRect) : Animated::Y(_windowRect), end, _durationSeconds)
        .Join(isSideways ? Animated::ScaleX(_openArrow) : Animated::ScaleY(_openArrow), _isOpen ? 1 : -1,
              _durationSeconds)
        .Join(Animated::Alpha(_panel), alpha, _durationSeconds);
    if (_openArrowImage)
        slide.Join(Animated::Alpha(_openArrowImage), alpha, _durationSeconds);
    _slide =
        slide.Play(this, {.onUpdate = [this] { _onMoving.Emit(_windowRect); }, .onDone = [this] { FinishSlide(); }});
}

void SlidingWindow::Open()
{
    if (!IsOpenAfterSlide())
        Toggle();
}

void SlidingWindow::Close()
{
    if (IsOpenAfterSlide())
        Toggle();
}

void SlidingWindow::OnWake()
{
    _startPosition = _windowRect->Position();
    _panel->SetAlpha(0);
    _panel->SetCatchesTouches(false);
    _cover = _windowRect->GetNode()->Add<TouchArea>();
    _cover->SetEnabled(false);
}

void SlidingWindow::FinishSlide()
{
    _slide = {};
    _isOpen = !_isOpen;
    _panel->SetCatchesTouches(_isOpen);
    _cover->SetEnabled(false);
    OnCompleteTween();
}
