#include "ui/buttons/SingleTouchToggle.h"

REGISTER_COMPONENT(SingleTouchToggle, Toggle);

void SingleTouchToggle::OnPointerDown(const PointerEvent& event)
{
    if (!event.isFirstFinger)
        return;
    Toggle::OnPointerDown(event);
    if (_scaleAnimation)
        _scaleAnimation->Scale();
}

void SingleTouchToggle::OnPointerClick(const PointerEvent& event)
{
    if (event.isFirstFinger)
        Toggle::OnPointerClick(event);
}

void SingleTouchToggle::OnPointerEnter(const PointerEvent& event)
{
    if (event.isFirstFinger)
        Toggle::OnPointerEnter(event);
}

void SingleTouchToggle::OnPointerExit(const PointerEvent& event)
{
    if (event.isFirstFinger)
        Toggle::OnPointerExit(event);
}

void SingleTouchToggle::OnPointerUp(const PointerEvent& event)
{
    if (!event.isFirstFinger)
        return;
    Toggle::OnPointerUp(event);
    if (_scaleAnimation)
        _scaleAnimation->RevertScale();
}

void SingleTouchToggle::OnStart()
{
    if (_enableScaleAnimation)
        _scaleAnimation.emplace(this);
}

void SingleTouchToggle::OnInactive()
{
    Toggle::OnInactive();
    if (_scaleAnimation)
        _scaleAnimation->Reset();
}
