#pragma once

#include "engine/motion/Animated.h"

#include <vector>

// These functions take a node or any of its components.
class TransformExtensions {
public:
    static void DestroyChildren(PlaceOf place);
    // Returns the rectangles of the node's children.
    static std::vector<Ref<Rect>> GetRectTransforms(PlaceOf place);
    // Moves the node within the plane of its parent, until its pivot is at this pixel of the screen.
    static void SetScreenPosition(PlaceOf place, Vector2 screenPosition);
};
