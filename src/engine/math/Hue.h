#pragma once

#include "engine/math/Color.h"

namespace Engine {

// The hue of the colour, from 0 to 1 as in Color::FromHsv(). Greys have no hue and give 0.
float HueOf(Color color);

// Keeps the opacity of the colour.
Color WithHue(Color color, float hue);

} // namespace Engine
