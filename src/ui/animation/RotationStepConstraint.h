#pragma once

#include "engine/math/Vector3.h"
#include "engine/scene/Component.h"

// Turns its node like a target, but in steps. On an axis without a step the node keeps its own angle,
// and an offset there turns it further in every frame.
class RotationStepConstraint : public Component {
private:
    void Update() override;

    Wired<Rect> _target{this, "_target"};
    Setting<Vector3> _step{this, "_step"};
    Setting<Vector3> _offset{this, "_offset"};
};
