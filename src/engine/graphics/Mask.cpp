#include "engine/graphics/Mask.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Graphic.h"
#include "engine/graphics/mesh/PictureMesh.h"
#include "engine/graphics/render/DrawList.h"
#include "engine/scene/Node.h"

namespace Engine {

REGISTER_COMPONENT(Mask);

bool Mask::Hides(Ref<Node> node, Vector2 screenPoint)
{
    for (; node; node = node->Get<Canvas>() ? nullptr : node->Parent()) {
        if (const Ref<Mask> mask = node->Get<Mask>(); mask && mask->IsEnabled() && !mask->Shows(screenPoint))
            return true;
    }
    return false;
}

void Mask::PushOnto(DrawList& list)
{
    const Matrix& localToWorld = GetRect()->LocalToWorld();
    const std::optional<RoundedBox> outline = Outline();
    if (!outline) {
        list.PushMask(GetNode()->Get<Graphic>()->GetMesh(), localToWorld);
    } else if (!list.TryPushMask(*outline, localToWorld)) {
        Mesh mesh;
        AddPicture(mesh, {outline->box}, Color::White, outline->radii, list.PixelsPerUnit(localToWorld));
        list.PushMask(mesh, localToWorld);
    }
}

std::optional<RoundedBox> Mask::Outline() const
{
    const Ref<Graphic> graphic = GetNode()->Get<Graphic>();
    return graphic ? graphic->Outline() : RoundedBox(GetRect()->Bounds(), {});
}

bool Mask::Shows(Vector2 screenPoint) const
{
    const std::optional<RoundedBox> outline = Outline();
    return outline ? outline->Contains(GetRect()->FromWorld(screenPoint).XY())
                   : GetRect()->ContainsScreenPoint(screenPoint);
}

} // namespace Engine
