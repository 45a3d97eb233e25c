#include "ui/gauges/SeekBar.h"

REGISTER_COMPONENT(SeekBar, Slider);

void SeekBar::SetValue(float value)
{
    if (!_isHold)
        Set(value);
}

void SeekBar::OnPointerDown(const PointerEvent& event)
{
    _isHold = IsInteractable();
    Slider::OnPointerDown(event);
}

void SeekBar::OnPointerUp(const PointerEvent& event)
{
    Slider::OnPointerUp(event);
    if (std::exchange(_isHold, false))
        OnDragEnded.Invoke(Value());
}

bool SeekBar::OnKey(KeyStroke stroke)
{
    if (!Slider::OnKey(stroke))
        return false;
    OnDragEnded.Invoke(Value());
    return true;
}

void SeekBar::OnInactive()
{
    Slider::OnInactive();
    _isHold = false;
}
