#pragma once

#include "engine/text/FontFace.h"

namespace Engine {

// How many pixels of the rendered glyph, in each direction, become one pixel of the distance field. So the glyph must
// be rendered this many times larger than it should be in the field.
constexpr int DistanceFieldFineness = 2;

// Converts a glyph's coverage into a distance field, in which each pixel tells how far it lies from the outline. Such a
// glyph can be drawn sharply at any size, widened and blurred.
//
// Pixels have the value 127.5 on the outline. The values fall to 0 at a distance of `spread` pixels outside, and rise
// to 255 at the same distance inside. Around the glyph, the field has a margin of `spread` pixels.
GlyphBitmap ToDistanceField(const GlyphBitmap& coverage, int spread);

} // namespace Engine
