#pragma once

#include "engine/canvas/SizingComponent.h"
#include "engine/math/Vector2.h"

namespace Engine {

// What a node asks of those who size it. In both sizes a side of 0 says nothing.
// Layouts add it by the attributes flex, minSize and maxSize.
class SizeLimits : public SizingComponent {
public:
    Vector2 MinSize() const { return _minSize; }
    void SetMinSize(Vector2 size);
    Vector2 MaxSize() const { return _maxSize; }
    void SetMaxSize(Vector2 size);
    // The node's share of the room that is left along a row or column.
    float Flex() const { return _flex; }
    void SetFlex(float weight);

    float Limited(int axis, float length) const;

private:
    Setting<Vector2> _minSize{this, "minSize"};
    Setting<Vector2> _maxSize{this, "maxSize"};
    Setting<float> _flex{this, "flex", 0};
};

} // namespace Engine
