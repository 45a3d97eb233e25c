#pragma once

#include "engine/canvas/CanvasGroup.h"

#include <vector>

// Takes the interface away, so that the player can look at what lies behind it.
class CanvasHider {
public:
    static constexpr float AnimationDuration = 0.2f;

    static void Toggle(const std::vector<Ref<CanvasGroup>>& groups, bool isShow);
    // Until the next tap, Enter, back key or change of screen. Cancelled when all the groups have gone before that.
    static Task<> HideAsync(std::vector<Ref<CanvasGroup>> groups);
};
