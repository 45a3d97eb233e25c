#pragma once

#include "core/Enum.h"
#include "engine/canvas/Fitter.h"
#include "engine/canvas/SizingComponent.h"

namespace Engine {

enum class AspectMode {
    Contain, // as large as possible inside the parent
    Cover,   // as small as possible while it covers the parent
    WidthSetsHeight,
    HeightSetsWidth,
};
const EnumTable& DescribeEnum(AspectMode);

// Resizes its node so that the width divided by the height is Ratio(). If the node is placed by a row, column or grid,
// only the mode WidthSetsHeight has an effect.
class AspectFitter : public SizingComponent, public IFitter {
public:
    float Ratio() const { return _ratio; }
    void SetRatio(float ratio);
    AspectMode Mode() const { return _mode; }

    Vector2 Fit(Vector2 size, Vector2 parentSize) override;

private:
    Setting<float> _ratio{this, "ratio", 1};
    Setting<AspectMode> _mode{this, "mode", AspectMode::Contain};
};

} // namespace Engine
