#pragma once

#include "engine/canvas/CanvasGroup.h"

#include <vector>

// Hides the interface, so that the player can see the whole background.
class CanvasHider {
public:
    static constexpr float AnimationDuration = 0.2f;

    static void Toggle(const std::vector<Ref<CanvasGroup>>& groups, bool isShow);
    // Hides the groups, and shows them again at the next tap, Enter, back key or change of screen. The task is
    // cancelled if all groups are destroyed before that.
    static Task<> HideAsync(std::vector<Ref<CanvasGroup>> groups);
};
