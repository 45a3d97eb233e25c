#pragma once

#include "engine/text/FontFace.h"

namespace Engine {

// The resolution of the coverage is this many times that of the distance field.
constexpr int DistanceFieldFineness = 2;

// Converts a glyph's coverage into its distance field, in which each pixel tells how far it lies from the outline. A
// distance field can be drawn sharply at any size, widened and blurred.
//
// The field reaches `spread` of its own pixels beyond the glyph. A pixel is 127.5 on the outline, 0 that far outside,
// and 255 that far inside.
GlyphBitmap ToDistanceField(const GlyphBitmap& coverage, int spread);

} // namespace Engine
