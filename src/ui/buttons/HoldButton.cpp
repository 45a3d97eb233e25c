#include "ui/buttons/HoldButton.h"

#include "engine/app/Application.h"
#include "engine/app/Clock.h"

REGISTER_COMPONENT(HoldButton, SingleTouchButton);

namespace {

// Whether the clock has passed `time`. The clock is a sum of frame times, so it has small rounding errors. The
// tolerance makes sure that a frame exactly at `time` does not count as later.
bool IsPast(double time)
{
    constexpr double Tolerance = 1e-6;
    return Clock::Time() > time + Tolerance;
}

} // namespace

void HoldButton::PointerDown(const PointerEvent& event)
{
    SingleTouchButton::PointerDown(event);
    _pressStartTime = Clock::Time();
    _nextHoldingTime.reset();
    _state = State::Holding;
}

void HoldButton::PointerUp(const PointerEvent& event)
{
    SingleTouchButton::PointerUp(event);
    if (std::exchange(_state, State::None) == State::Holding && !event.dragging)
        Tap();
}

void HoldButton::PointerExit(const PointerEvent& event)
{
    SingleTouchButton::PointerExit(event);
    _state = State::None;
}

// Called when the player presses this button with Enter or Space.
void HoldButton::OnSubmitKey()
{
    if (IsInteractable())
        _onHoldAccelerate.Emit(true);
    // The key counts as a short press. If neither this button nor an outer button can be clicked, the key counts as a
    // long press.
    if (IsAlive() && !Tap() && IsInteractable())
        _onHold.Emit();
}

bool HoldButton::Tap()
{
    if (OnClick.HasListeners())
        return Click(), true;
    const Ref<Node> parent = GetNode()->Parent();
    const Ref<Button> below = parent ? parent->FindAbove<Button>() : nullptr;
    if (below)
        below->Click();
    return below != nullptr;
}

void HoldButton::OnWake()
{
    Application::OnPause.Add(this, [this] { _state = State::None; });
    Application::OnResume.Add(this, [this] { _state = State::None; });
}

void HoldButton::OnInactive()
{
    SingleTouchButton::OnInactive();
    _state = State::None;
}

void HoldButton::Update()
{
    if (_state == State::None || !IsInteractable())
        return;

    if (_state == State::Holding && IsPast(_pressStartTime + _waitSeconds)) {
        _state = State::HoldInvoked;
        _onHold.Emit();
    }
    const bool isFirst = !_nextHoldingTime;
    if (_state != State::None && (isFirst || IsPast(*_nextHoldingTime))) {
        const double now = Clock::Time();
        _nextHoldingTime = now + _waitSeconds / (1 + now - _pressStartTime);
        _onHoldAccelerate.Emit(isFirst);
    }
}
