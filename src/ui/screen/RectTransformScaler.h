#pragma once

#include "engine/math/Margins.h"
#include "engine/scene/Component.h"

// Scales a node of fixed size to the size of its parent, without changing its proportions, and aligns it with a side or
// the middle of the parent.
class RectTransformScaler : public Component {
public:
    enum class ScaleMode { Horizontal, Vertical, Min, Max };
    enum class HorizontalAnchor { Center, Left, Right };
    enum class VerticalAnchor { Center, Top, Bottom };
    friend const EnumTable& DescribeEnum(ScaleMode);
    friend const EnumTable& DescribeEnum(HorizontalAnchor);
    friend const EnumTable& DescribeEnum(VerticalAnchor);

    // Sets the margins for all scalers with `_useMargin`, as fractions of the parent's size. A scaler uses them from
    // its next Apply() on.
    static void SetNormalizedMargin(float left, float right, float top, float bottom);
    static float CalcScale(ScaleMode mode, float parentWidth, float parentHeight, float width, float height);

    void Apply();

protected:
    void OnStart() override;

private:
    static inline Margins _margins;

    Setting<ScaleMode> _scaleMode{this, "_scaleMode"};
    Setting<HorizontalAnchor> _horizontalAnchor{this, "_horizontalAnchor"};
    Setting<VerticalAnchor> _verticalAnchor{this, "_verticalAnchor"};
    Setting<bool> _useMargin{this, "_useMargin"};
};
