#include "ui/buttons/TapScaleAnimation.h"

#include "engine/canvas/Rect.h"
#include "engine/widgets/Selectable.h"

namespace {

constexpr float SwollenScale = 1.1f;
constexpr float SwellSeconds = 0.08f;
constexpr Vector2 Center{0.5f, 0.5f};

} // namespace

TapScaleAnimation::TapScaleAnimation(Ref<Selectable> target)
    : _target(target), _rect(target->GetRect()), _defaultPivot(_rect->Pivot()), _defaultScale(_rect->Scale())
{
    // This animation makes a pressed button larger. So the theme's own effect, which makes pressed buttons smaller, is
    // turned off.
    target->SetPressedScale(1);
}

void TapScaleAnimation::Scale()
{
    if (!_target->IsInteractable())
        return;
    _tween.Complete();
    MovePivot(Center);
    _isSwollen = true;
    _tween = ScaleTo(SwollenScale, {});
}

void TapScaleAnimation::RevertScale()
{
    if (!std::exchange(_isSwollen, false))
        return;
    _tween.Complete();
    _tween = ScaleTo(1, [this] { MovePivot(_defaultPivot); });
}

void TapScaleAnimation::Reset()
{
    RevertScale();
    _tween.Complete();
}

void TapScaleAnimation::MovePivot(Vector2 newPivot)
{
    const Vector2 delta = newPivot - _rect->Pivot();
    if (delta == Vector2{})
        return;
    // The position of a widget is measured from a reference point between its anchors. If the anchors lie apart, the
    // pivot decides where between them this point is. So a new pivot also moves the reference point, by `anchorShift`.
    const Vector2 anchorShift = delta * (_rect->Size() - _rect->SizeDelta());
    const Vector2 pivotShift = (delta * _rect->Size() * _rect->Scale().XY()).Turned(_rect->Turn());
    const Vector2 position = _rect->Position() + pivotShift - anchorShift;
    _rect->SetPivot(newPivot);
    _rect->SetPosition(position);
}

Tween TapScaleAnimation::ScaleTo(float factor, std::function<void()> onDone)
{
    const Vector3 scale{_defaultScale.x * factor, _defaultScale.y * factor, _defaultScale.z};
    return Animate(_target.Get(), Animated::ScaleXYZ(_rect), scale, SwellSeconds,
                   {.timeBase = TimeBase::Real, .onDone = std::move(onDone)});
}
