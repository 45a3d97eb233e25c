#pragma once

#include "engine/math/Vector3.h"
#include "engine/scene/Component.h"

// Multiplies the original scale of its node by `Scale`, which a clip can animate. So a clip can enlarge the node
// without changing its proportions.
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
