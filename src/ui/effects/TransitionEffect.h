#pragma once

#include "engine/scene/Component.h"

// Makes the graphic on its node cover the screen bar by bar, from left to right. Graphics on child nodes fade in at the
// same time.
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
