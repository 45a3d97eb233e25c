#pragma once

#include "engine/motion/Animated.h"

#include <vector>

// Functions for a node and its children. Any component of the node can be passed in place of the node.
class TransformExtensions {
public:
    static void DestroyChildren(PlaceOf place);
    // Returns the rectangles of the node's children, without that of the node itself.
    static std::vector<Ref<Rect>> GetRectTransforms(PlaceOf place);
    // Moves the node within the plane of its parent, until its pivot is at this pixel of the screen.
    static void SetScreenPosition(PlaceOf place, Vector2 screenPosition);
};
