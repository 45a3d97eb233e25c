#include "live/notes/DoubleLine.h"

#include "engine/canvas/Transform.h"
#include "engine/math/Angles.h"
#include "live/notes/Note.h"

REGISTER_COMPONENT(DoubleLine);

void DoubleLine::UpdateLate()
{
    if (!Target1 || !Target2)
        return Destroy(GetNode());

    const Ref<Transform> bar = GetTransform();
    if (!Target1->GetNode()->IsActive() || !Target2->GetNode()->IsActive())
        return bar->SetScale(0);

    const Vector3 from = Target1->GetTransform()->LocalPosition();
    const Vector3 way = Target2->GetTransform()->LocalPosition() - from;
    const Vector3 middle = from + way / 2;
    bar->SetLocalPosition(middle);
    bar->SetScale({way.Length(), 1 + _growth * middle.y, 1});
    // The lanes lie flat, but the line is tilted up like the notes. It is also turned, so that it runs from one note to
    // the other.
    bar->SetRotation(Quaternion::AboutZ(ToDegrees(std::atan2(way.y, way.x))) * Target1->GetTransform()->Rotation());
}
