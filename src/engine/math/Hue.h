#pragma once

#include "engine/math/Color.h"

namespace Engine {

// From 0 to 1, as Color::FromHsv takes it; 0 for greys.
float HueOf(Color color);

// The same colour in another hue, as saturated and as bright.
Color WithHue(Color color, float hue);

} // namespace Engine
