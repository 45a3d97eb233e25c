#include "engine/canvas/AspectFitter.h"

namespace Engine {

REGISTER_COMPONENT(AspectFitter);

const EnumTable& DescribeEnum(AspectMode)
{
    using enum AspectMode;
    static const EnumTable table{
        {Contain, "Contain"},
        {Cover, "Cover"},
        {WidthSetsHeight, "WidthSetsHeight"},
        {HeightSetsWidth, "HeightSetsWidth"},
    };
    return table;
}

void AspectFitter::SetRatio(float ratio)
{
    _ratio = ratio;
    Invalidate();
}

Vector2 AspectFitter::Fit(Vector2 size, Vector2 parentSize)
{
    // A picture that has no size yet gives 0, infinity or no number.
    const float ratio = Ratio();
    if (!std::isfinite(ratio) || ratio <= 0)
        return size;

    float width = size.x;
    switch (Mode()) {
    case AspectMode::Contain:
        width = std::min(parentSize.x, parentSize.y * ratio);
        break;
    case AspectMode::Cover:
        width = std::max(parentSize.x, parentSize.y * ratio);
        break;
    case AspectMode::HeightSetsWidth:
        width = size.y * ratio;
        break;
    case AspectMode::WidthSetsHeight:
        break;
    }
    return {width, width / ratio};
}

} // namespace Engine
