#pragma once

#include "engine/math/Vector3.h"
#include "engine/scene/Component.h"

// Copies the rotation of `_target`, rounded to multiples of `_step`, and adds `_offset`; all are in degrees. On an axis
// whose step is 0, the node keeps its own angle, and an offset turns it further in every frame.
class RotationStepConstraint : public Component {
private:
    void Update() override;

    Wired<Rect> _target{this, "_target"};
    Setting<Vector3> _step{this, "_step"};
    Setting<Vector3> _offset{this, "_offset"};
};
