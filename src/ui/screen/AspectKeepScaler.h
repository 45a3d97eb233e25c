#pragma once

#include "engine/math/Vector3.h"
#include "engine/scene/Component.h"

// Scales its node by one number, which a clip can move, and keeps the proportions that it woke with.
class AspectKeepScaler : public Component {
public:
    Setting<float> Scale{this, "Scale", 1};

protected:
    void OnWake() override;
    void Update() override;

private:
    Vector3 _originalScale;
    float _appliedScale = 1;
};
