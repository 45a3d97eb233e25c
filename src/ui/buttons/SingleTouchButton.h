#pragma once

#include "engine/widgets/Button.h"
#include "ui/buttons/TapScaleAnimation.h"

// The game's standard button. It reacts only to the first finger (see PointerEvent::isFirstFinger), and grows a little
// while it is pressed.
class SingleTouchButton : public Button {
public:
    bool ReactsToOneFinger() const final { return true; }
    void OnPointerDown(const PointerEvent& event) final;
    void OnPointerClick(const PointerEvent& event) final;
    void OnPointerEnter(const PointerEvent& event) final;
    void OnPointerExit(const PointerEvent& event) final;
    void OnPointerUp(const PointerEvent& event) final;

protected:
    // These are called only for the first finger, or for the mouse.
    virtual void PointerDown(const PointerEvent& event);
    virtual void PointerClick(const PointerEvent& event) { Button::OnPointerClick(event); }
    virtual void PointerEnter(const PointerEvent& event) { Button::OnPointerEnter(event); }
    virtual void PointerExit(const PointerEvent& event) { Button::OnPointerExit(event); }
    virtual void PointerUp(const PointerEvent& event);

    void OnStart() final;
    void OnInactive() override;

private:
    Setting<bool> _enableScaleAnimation{this, "_enableScaleAnimation", true};
    std::optional<TapScaleAnimation> _scaleAnimation;
};
