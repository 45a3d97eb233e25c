#include "engine/canvas/SizeLimits.h"

namespace Engine {

REGISTER_COMPONENT(SizeLimits);

void SizeLimits::SetMinSize(Vector2 size)
{
    _minSize = size;
    Invalidate();
}

void SizeLimits::SetMaxSize(Vector2 size)
{
    _maxSize = size;
    Invalidate();
}

void SizeLimits::SetFlex(float weight)
{
    _flex = weight;
    Invalidate();
}

float SizeLimits::Limited(int axis, float length) const
{
    if (const float most = MaxSize()[axis]; most > 0)
        length = std::min(length, most);
    if (const float least = MinSize()[axis]; least > 0)
        length = std::max(length, least);
    return length;
}

} // namespace Engine
