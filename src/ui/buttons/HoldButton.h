#pragma once

#include "engine/streams/Subject.h"
#include "ui/buttons/SingleTouchButton.h"

// A button that can also be held. A long press is not reported as a click. When nothing listens to its clicks, as with
// an item's icon in a list row, a short press clicks the button around it instead.
class HoldButton : public SingleTouchButton {
public:
    // Emitted once per long press.
    const Stream<>& OnHold() const { return _onHold; }
    // Emitted with true when the button is pressed, and then with false again and again, faster and faster, until it is
    // released.
    const Stream<bool>& OnHoldAccelerate() const { return _onHoldAccelerate; }

protected:
    void PointerDown(const PointerEvent& event) override;
    void PointerUp(const PointerEvent& event) override;
    void PointerExit(const PointerEvent& event) override;
    // Does nothing, because PointerUp has already reported the click.
    void PointerClick(const PointerEvent&) override {}
    void OnSubmitKey() override;

    void OnWake() final;
    void OnInactive() override;
    void Update() override;

private:
    enum class State { None, Holding, HoldInvoked };

    // Clicks this button, or the button around it when nothing listens to this one. Returns false when there is
    // neither.
    bool Tap();

    Setting<float> _waitSeconds{this, "_waitSeconds", 0.5f};
    Subject<> _onHold;
    Subject<bool> _onHoldAccelerate;
    double _pressStartTime = 0;
    std::optional<double> _nextHoldingTime; // empty until OnHoldAccelerate has been emitted for the press itself
    State _state = State::None;
};
