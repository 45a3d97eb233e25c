#pragma once

#include "engine/streams/Subject.h"
#include "ui/buttons/SingleTouchButton.h"

// A button that distinguishes a short press from a long one. A long press is not reported as a click. The button may
// lie inside another button, such as an item's icon in a list row. If OnClick has no listeners, a short press clicks
// the outer button.
class HoldButton : public SingleTouchButton {
public:
    // Emitted once per long press.
    const Stream<>& OnHold() const { return _onHold; }
    // Emitted with true when the button is pressed. As long as the button is held, it is then emitted with false again
    // and again, faster and faster.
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

    // Clicks this button. If OnClick has no listeners, clicks the button that contains this one instead. Returns false
    // if there is no such button either.
    bool Tap();

    Setting<float> _waitSeconds{this, "_waitSeconds", 0.5f};
    Subject<> _onHold;
    Subject<bool> _onHoldAccelerate;
    double _pressStartTime = 0;
    // The time at which OnHoldAccelerate is emitted next. Empty at the start of a press, until the first emission.
    std::optional<double> _nextHoldingTime;
    State _state = State::None;
};
