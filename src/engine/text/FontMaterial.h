#pragma once

#include "engine/math/Color.h"
#include "engine/math/Vector2.h"

namespace Engine {

// The width of an outline and the blur of a shadow are in the same units as the font size. Together they can reach at
// most about a seventh of the font size.
struct TextOutline {
    float width = 0;
    Color color = Color::Clear;

    bool operator==(const TextOutline&) const = default;
};

// Without an offset, the shadow is a glow around the text.
struct TextShadow {
    Vector2 offset;
    float blur = 0;
    Color color = Color::Clear;

    bool operator==(const TextShadow&) const = default;
};

// A vertical gradient that multiplies the colour of the text. It runs from `top` at the upper edge of a Chinese
// character to `bottom` at its lower edge. Letters use the same heights, although they are smaller.
struct TextGradient {
    Color top;
    Color bottom;

    bool operator==(const TextGradient&) const = default;
};

// How glyphs are painted. Labels with different materials can still share a draw call.
struct FontMaterial {
    TextOutline outline;
    TextShadow shadow;
    TextGradient gradient;

    bool operator==(const FontMaterial&) const = default;
};

} // namespace Engine
