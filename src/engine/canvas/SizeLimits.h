#pragma once

#include "engine/canvas/SizingComponent.h"
#include "engine/math/Vector2.h"

namespace Engine {

// The smallest and largest size of a node, and its share of the remaining room in a row or column. In MinSize() and
// MaxSize(), 0 means no limit. Layouts add this component by the attributes flex, minSize and maxSize.
class SizeLimits : public SizingComponent {
public:
    Vector2 MinSize() const { return _minSize; }
    void SetMinSize(Vector2 size);
    Vector2 MaxSize() const { return _maxSize; }
    void SetMaxSize(Vector2 size);
    // The weight with which the node shares the remaining room of a row or column. When it is 0, a node with
    // Sizing::Fill has a weight of 1, and any other node gets no share.
    float Flex() const { return _flex; }
    void SetFlex(float weight);

    float Limited(int axis, float length) const;

private:
    Setting<Vector2> _minSize{this, "minSize"};
    Setting<Vector2> _maxSize{this, "maxSize"};
    Setting<float> _flex{this, "flex", 0};
};

} // namespace Engine
