#pragma once

#include "engine/canvas/CanvasGroup.h"

#include <vector>

// Hides the interface, so that the player can look at what is behind it.
class CanvasHider {
public:
    static constexpr float AnimationDuration = 0.2f;

    static void Toggle(const std::vector<Ref<CanvasGroup>>& groups, bool isShow);
    // Hides the groups until the next tap, Enter, back key or change of screen, and then shows them again. The task is
    // cancelled when all groups are destroyed before that.
    static Task<> HideAsync(std::vector<Ref<CanvasGroup>> groups);
};
