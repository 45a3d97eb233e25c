#include "ui/buttons/SingleTouchButton.h"

REGISTER_COMPONENT(SingleTouchButton, Button);

void SingleTouchButton::OnPointerDown(const PointerEvent& event)
{
    if (event.isFirstFinger)
        PointerDown(event);
}

void SingleTouchButton::OnPointerClick(const PointerEvent& event)
{
    if (event.isFirstFinger)
        PointerClick(event);
}

void SingleTouchButton::OnPointerEnter(const PointerEvent& event)
{
    if (event.isFirstFinger)
        PointerEnter(event);
}

void SingleTouchButton::OnPointerExit(const PointerEvent& event)
{
    if (event.isFirstFinger)
        PointerExit(event);
}

void SingleTouchButton::OnPointerUp(const PointerEvent& event)
{
    if (event.isFirstFinger)
        PointerUp(event);
}

void SingleTouchButton::PointerDown(const PointerEvent& event)
{
    Button::OnPointerDown(event);
    if (_scaleAnimation)
        _scaleAnimation->Scale();
}

void SingleTouchButton::PointerUp(const PointerEvent& event)
{
    Button::OnPointerUp(event);
    if (_scaleAnimation)
        _scaleAnimation->RevertScale();
}

void SingleTouchButton::OnStart()
{
    if (_enableScaleAnimation)
        _scaleAnimation.emplace(this);
}

void SingleTouchButton::OnInactive()
{
    Button::OnInactive();
    if (_scaleAnimation)
        _scaleAnimation->Reset();
}
