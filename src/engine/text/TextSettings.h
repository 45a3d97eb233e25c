#pragma once

// The functions below read the settings of a label from a layout. The comment behind each function shows how its
// setting is written.

#include <string_view>

#include "engine/text/FontMaterial.h"
#include "engine/text/TextLayout.h"

namespace Engine {

void ParseSetting(std::string_view text, const Font*& font);        // the font's name
void ParseSetting(std::string_view text, TextAlignment& alignment); // "left|center|right top|middle|bottom"
void ParseSetting(std::string_view text, TextOverflow& overflow);   // show, cut or ellipsis
// An empty text stands for no outline, no shadow or no gradient.
void ParseSetting(std::string_view text, TextOutline& outline);   // "width colour"
void ParseSetting(std::string_view text, TextShadow& shadow);     // "x y blur colour"
void ParseSetting(std::string_view text, TextGradient& gradient); // "topColour bottomColour"

} // namespace Engine
