#pragma once

#include "engine/scene/Component.h"

// Makes the graphic on its node appear in bars, from left to right, until it covers the screen. Graphics on child nodes
// fade in at the same time.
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
