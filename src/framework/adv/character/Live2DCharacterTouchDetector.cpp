#include "framework/adv/character/Live2DCharacterTouchDetector.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"

namespace Orvel::Addons::Live2D {

REGISTER_COMPONENT(Live2DCharacterTouchDetector);

void Live2DCharacterTouchDetector::Update()
{
    if (Pointer::Pressed() && Hits(Pointer::Position()))
        _touchedSubject.Emit();
}

bool Live2DCharacterTouchDetector::Hits(Vector2 screenPoint) const
{
    constexpr float Radius = 0.2f;

    const Ref<Rect> display = _characterController->CrossFader()->CharaDisplay()->GetRect();
    if (!display->ContainsScreenPoint(screenPoint))
        return false;
    const Ref<Camera> camera = _characterController->CrossFader()->Live2DCharaCamera();
    const Vector2 inTarget = display->Bounds().FractionOf(ToLocal(*display, screenPoint)) * camera->Target()->Size();
    const Vector2 point = GetTransform()->FromWorld(camera->ToWorld(inTarget, 0)).XY();

    // MeshExtent() is only valid after GetMesh() has built the mesh.
    const Ref<Puppet> model = _characterController->Model();
    model->GetMesh();
    const Box extent = model->MeshExtent();
    return Distance(point, {0, Clamp(point.y, extent.Bottom() + Radius, extent.Top() - Radius)}) <= Radius;
}

} // namespace Orvel::Addons::Live2D
