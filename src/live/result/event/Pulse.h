#pragma once

#include "engine/canvas/Rect.h"

// Makes the labels of a boost grow and shrink once. `duration` is in seconds.
Task<> PulseAsync(Component& owner, std::vector<Ref<Rect>> marks, float duration);
