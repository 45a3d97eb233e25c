#pragma once

#include "engine/math/Color.h"

// Colours with which code marks a value.
namespace ColorPreset {

inline constexpr Color Shortage{249 / 255.f, 23 / 255.f, 135 / 255.f, 1};
inline constexpr Color MaxParameter{217 / 255.f, 253 / 255.f, 112 / 255.f, 1};

} // namespace ColorPreset
