#pragma once

#include "engine/scene/Component.h"

// A bar that shows how full something is. Its length is changed by moving its right anchor.
class Gauge : public Component {
public:
    // From 0 to 1. At 0 the bar is hidden.
    float FillAmount() const { return _fillAmount; }
    void SetFillAmount(float amount);

protected:
    void OnWake() override { SetFillAmount(_fillAmount); }

private:
    Setting<float> _fillAmount{this, "value", 0};
    Wired<Rect> _gaugeMain{this, "_gaugeMain"};
};
