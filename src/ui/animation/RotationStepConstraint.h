#pragma once

#include "engine/math/Vector3.h"
#include "engine/scene/Component.h"

// Copies the rotation of `_target`, rounds it to multiples of `_step`, and adds `_offset`. All angles are in degrees.
// On an axis with a step of 0, the rotation of `_target` is ignored, and the node turns by `_offset` in every frame.
class RotationStepConstraint : public Component {
private:
    void Update() override;

    Wired<Rect> _target{this, "_target"};
    Setting<Vector3> _step{this, "_step"};
    Setting<Vector3> _offset{this, "_offset"};
};
