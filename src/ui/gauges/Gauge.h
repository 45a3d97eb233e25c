#pragma once

#include "engine/scene/Component.h"

// Shows how full something is. It moves only the right anchor of its bar.
class Gauge : public Component {
public:
    // From 0, which shows no bar, to 1.
    float FillAmount() const { return _fillAmount; }
    void SetFillAmount(float amount);

protected:
    void OnWake() override { SetFillAmount(_fillAmount); }

private:
    Setting<float> _fillAmount{this, "value", 0};
    Wired<Rect> _gaugeMain{this, "_gaugeMain"};
};
