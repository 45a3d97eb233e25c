#include "ui/animation/RotationStepConstraint.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(RotationStepConstraint);

void RotationStepConstraint::Update()
{
    if (!_target)
        return;
    Vector3 angles = GetRect()->Angles();
    for (int axis = 0; axis < 3; ++axis) {
        if (const float step = (*_step)[axis]; step != 0)
            angles[axis] = Round(_target->Angles()[axis] / step) * step;
    }
    GetRect()->SetAngles(angles + _offset);
}
