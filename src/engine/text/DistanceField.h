#pragma once

#include "engine/text/FontFace.h"

namespace Engine {

// A glyph must be rendered this many times as large as the distance field that ToDistanceField() makes of it.
constexpr int DistanceFieldFineness = 2;

// Converts a glyph's coverage into a distance field, in which each pixel tells how far it lies from the outline. Such a
// glyph can be drawn sharply at any size, widened and blurred.
//
// Pixels have the value 127.5 on the outline. The values fall to 0 at a distance of `spread` pixels outside, and rise
// to 255 at the same distance inside. The field is larger than the glyph by `spread` pixels on each side.
GlyphBitmap ToDistanceField(const GlyphBitmap& coverage, int spread);

} // namespace Engine
