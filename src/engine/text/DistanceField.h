#pragma once

#include "engine/text/FontFace.h"

namespace Engine {

// The coverage has this many pixels along each pixel of the field.
constexpr int DistanceFieldFineness = 2;

// Turns coverage into the distance from the outline, which can be drawn sharply at any size, widened and blurred.
// The field reaches `spread` of its pixels beyond the glyph: 0 is that far outside, 127.5 on the outline, 255 that far
// inside.
GlyphBitmap ToDistanceField(const GlyphBitmap& coverage, int spread);

} // namespace Engine
