#pragma once

#include "engine/math/Vector3.h"
#include "engine/scene/Component.h"

// Multiplies the scale that its node had when it woke by `Scale`, which a clip can change. So a clip can enlarge a node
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
