#pragma once

#include "engine/streams/Subject.h"
#include "ui/buttons/SingleTouchButton.h"

// A button that can also be held. A press that has become a long one gives no click. One that nobody listens to for
// clicks, such as an item's icon on a row, leaves them to the button on which it lies.
class HoldButton : public SingleTouchButton {
public:
    // Once per long press.
    const Stream<>& OnHold() const { return _onHold; }
    // At the press, with true, and then ever faster for as long as it lasts.
    const Stream<bool>& OnHoldAccelerate() const { return _onHoldAccelerate; }

protected:
    void PointerDown(const PointerEvent& event) override;
    void PointerUp(const PointerEvent& event) override;
    void PointerExit(const PointerEvent& event) override;
    // The click comes from the release.
    void PointerClick(const PointerEvent&) override {}
    void OnSubmitKey() override;

    void OnWake() final;
    void OnInactive() override;
    void Update() override;

private:
    enum class State { None, Holding, HoldInvoked };

    // False when nobody wants it.
    bool Tap();

    Setting<float> _waitSeconds{this, "_waitSeconds", 0.5f};
    Subject<> _onHold;
    Subject<bool> _onHoldAccelerate;
    double _pressStartTime = 0;
    std::optional<double> _nextHoldingTime; // Empty until the press itself has been told.
    State _state = State::None;
};
