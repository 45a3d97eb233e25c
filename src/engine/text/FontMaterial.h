#pragma once

#include "engine/math/Color.h"
#include "engine/math/Vector2.h"

namespace Engine {

// Outline and blur are in units, and together reach a sixth of the type size at most.
struct TextOutline {
    float width = 0;
    Color color = Color::Clear;

    bool operator==(const TextOutline&) const = default;
};

// Without offset it is a glow.
struct TextShadow {
    Vector2 offset;
    float blur = 0;
    Color color = Color::Clear;

    bool operator==(const TextShadow&) const = default;
};

// Multiplies the colour of each line from its upper to its lower edge.
struct TextGradient {
    Color top;
    Color bottom;

    bool operator==(const TextGradient&) const = default;
};

// How glyphs are painted. Labels with different materials are still drawn together.
struct FontMaterial {
    TextOutline outline;
    TextShadow shadow;
    TextGradient gradient;

    bool operator==(const FontMaterial&) const = default;
};

} // namespace Engine
