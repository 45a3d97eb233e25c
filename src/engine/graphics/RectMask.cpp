#include "engine/graphics/RectMask.h"

#include "engine/canvas/Rect.h"
#include "engine/graphics/render/DrawList.h"

namespace Engine {

REGISTER_COMPONENT(RectMask, Mask);

void RectMask::PushOnto(DrawList& list)
{
    list.PushMask(Outline()->box, GetRect()->LocalToWorld());
}

std::optional<RoundedBox> RectMask::Outline() const
{
    return RoundedBox(GetRect()->Bounds().Inset(_inset), {});
}

} // namespace Engine
