#pragma once

#include "engine/widgets/Toggle.h"
#include "ui/buttons/TapScaleAnimation.h"

// The game's standard toggle. It reacts only to the first finger (see PointerEvent::isFirstFinger), and grows a little
// while it is pressed.
class SingleTouchToggle : public Toggle {
public:
    bool ReactsToOneFinger() const final { return true; }
    void OnPointerDown(const PointerEvent& event) override;
    void OnPointerClick(const PointerEvent& event) override;
    void OnPointerEnter(const PointerEvent& event) override;
    void OnPointerExit(const PointerEvent& event) override;
    void OnPointerUp(const PointerEvent& event) override;

protected:
    void OnStart() final;
    void OnInactive() override;

private:
    Setting<bool> _enableScaleAnimation{this, "_enableScaleAnimation", true};
    std::optional<TapScaleAnimation> _scaleAnimation;
};
