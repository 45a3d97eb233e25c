#include "engine/canvas/SizeFitter.h"

#include "engine/canvas/Rect.h"

namespace Engine {

REGISTER_COMPONENT(SizeFitter);

Vector2 SizeFitter::Fit(Vector2 size, Vector2)
{
    if (_horizontal)
        size.x = GetRect()->PreferredWidth();
    if (_vertical)
        size.y = GetRect()->PreferredHeight(size.x);
    return size;
}

} // namespace Engine
