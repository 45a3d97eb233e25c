#pragma once

#include "engine/motion/Animated.h"

#include <vector>

// Each takes a node or any of its components.
class TransformExtensions {
public:
    static void DestroyChildren(PlaceOf place);
    // Those of its children.
    static std::vector<Ref<Rect>> GetRectTransforms(PlaceOf place);
    // Puts its pivot on that pixel, in the plane of its parent.
    static void SetScreenPosition(PlaceOf place, Vector2 screenPosition);
};
