#pragma once

#include "engine/math/Color.h"

// Colours that are set by code and not by layouts, for example when a parameter rises.
namespace ColorPreset {

inline constexpr Color ParameterUp{249 / 255.f, 23 / 255.f, 135 / 255.f, 1};
inline constexpr Color ParameterDown{68 / 255.f, 158 / 255.f, 188 / 255.f, 1};
// Text on light backgrounds. On the theme's dark backgrounds text has the colour `Theme::ColorOf("text")`.
inline constexpr Color DefaultText{51 / 255.f, 51 / 255.f, 51 / 255.f, 1};
inline constexpr Color Shortage{249 / 255.f, 23 / 255.f, 135 / 255.f, 1};
inline constexpr Color ButtonOn{0, 99 / 255.f, 1, 1};
inline constexpr Color MaxAmount{230 / 255.f, 98 / 255.f, 48 / 255.f, 1};
inline constexpr Color MaxParameter{217 / 255.f, 253 / 255.f, 112 / 255.f, 1};

} // namespace ColorPreset
