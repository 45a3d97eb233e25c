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
    // For a picture that has no size yet, the ratio is 0, infinity or NaN.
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
