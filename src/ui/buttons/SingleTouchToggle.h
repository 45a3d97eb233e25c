#pragma once

#include "engine/widgets/Toggle.h"
#include "ui/buttons/TapScaleAnimation.h"

// The game's toggle: it hears the first finger only, and swells under it.
class SingleTouchToggle : public Toggle {
public:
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
