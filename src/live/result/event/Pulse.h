#pragma once

#include "engine/canvas/Rect.h"

// Lets the marks of a boost swell once.
Task<> PulseAsync(Component& owner, std::vector<Ref<Rect>> marks, float duration);
