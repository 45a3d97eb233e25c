#pragma once

#include "engine/scene/Component.h"

// Covers the area of the graphic on its node with vertical bars, which grow wider until they touch. The bars on the
// left begin first. Graphics on child nodes fade in at the same time.
class TransitionEffect : public Component {
public:
    // 0 shows nothing, 1 the whole graphic.
    float EffectFactor() const { return _effectFactor; }
    void SetEffectFactor(float factor);

protected:
    void OnWake() override { SetEffectFactor(_effectFactor); }

private:
    Setting<float> _effectFactor{this, "effectFactor", 0};
};
