#pragma once

// How the settings of a label are written in layouts.

#include <string_view>

#include "engine/text/FontMaterial.h"
#include "engine/text/TextLayout.h"

namespace Engine {

void ParseSetting(std::string_view text, const Font*& font);        // its name
void ParseSetting(std::string_view text, TextAlignment& alignment); // left, center or right; top, middle or bottom
void ParseSetting(std::string_view text, TextOverflow& overflow);   // show, cut or ellipsis
// For these three an empty text is none.
void ParseSetting(std::string_view text, TextOutline& outline);   // "width colour"
void ParseSetting(std::string_view text, TextShadow& shadow);     // "x y blur colour"
void ParseSetting(std::string_view text, TextGradient& gradient); // "top bottom"

} // namespace Engine
