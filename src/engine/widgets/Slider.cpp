#include "engine/widgets/Slider.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"

namespace Engine {

REGISTER_COMPONENT(Slider, Selectable);

namespace {

constexpr float KeyStepsOverTheRange = 20;

void SetAnchorsAlong(Rect& rect, int axis, float from, float to)
{
    Vector2 min = rect.AnchorMin();
    Vector2 max = rect.AnchorMax();
    min[axis] = from;
    max[axis] = to;
    rect.SetAnchors(min, max);
}

} // namespace

void Slider::Set(float value)
{
    const float before = _value;
    SetSilently(value);
    if (_value != before)
        OnChanged.Invoke(_value);
}

void Slider::SetSilently(float value)
{
    _value = Clamp(_wholeNumbers ? Round(value) : value, Minimum(), Maximum());
    ShowValue();
}

float Slider::Fraction() const
{
    return InverseLerp(_minimum, _maximum, _value);
}

void Slider::SetRange(float minimum, float maximum)
{
    _minimum = minimum;
    _maximum = maximum;
    Set(_value);
}

void Slider::OnPointerDown(const PointerEvent& event)
{
    Selectable::OnPointerDown(event);
    const bool onHandle = _handle && _handle->ContainsScreenPoint(event.position);
    _gripOffset = onHandle ? FractionAt(event.position) - Fraction() : 0;
    if (!onHandle)
        OnDrag(event);
}

void Slider::OnDrag(const PointerEvent& event)
{
    if (IsInteractable())
        Set(Lerp(_minimum, _maximum, FractionAt(event.position) - _gripOffset));
}

bool Slider::OnKey(KeyStroke stroke)
{
    const Key less = _isVertical ? Key::Down : Key::Left;
    const Key more = _isVertical ? Key::Up : Key::Right;
    if (stroke.key != less && stroke.key != more)
        return false;
    const float step = _wholeNumbers ? 1 : (_maximum - _minimum) / KeyStepsOverTheRange;
    Set(_value + (stroke.key == more ? step : -step));
    return true;
}

void Slider::OnActive()
{
    Selectable::OnActive();
    SetSilently(_value);
}

float Slider::FractionAt(Vector2 screenPoint) const
{
    const Rect& track = _handle ? *_handle->ParentRect() : _fill ? *_fill->ParentRect() : *GetRect();
    return track.Bounds().FractionOf(track.FromWorld(screenPoint).XY())[Axis()];
}

void Slider::ShowValue()
{
    if (_fill)
        SetAnchorsAlong(*_fill, Axis(), 0, Fraction());
    if (_handle)
        SetAnchorsAlong(*_handle, Axis(), Fraction(), Fraction());
}

} // namespace Engine
