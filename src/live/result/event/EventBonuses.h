#pragma once

// What the counts of points and of medals have in common.

#include "engine/canvas/Rect.h"
#include "shared/logic/EventBonus.h"

// Lets the marks of a boost swell once.
Task<> PulseAsync(Component& owner, std::vector<Ref<Rect>> marks, float duration);
