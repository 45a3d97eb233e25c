#pragma once

#include "engine/math/Color.h"
#include "engine/scene/SettingText.h"

#include <string>
#include <string_view>

// Gives code the named values of content/theme. Names are written as in layouts, but without the dollar sign: "pink",
// "pink/40", "open.ease". An unknown name throws. Each call searches and parses the value anew, so store what is needed
// in every frame.
namespace Engine::Theme {

std::string Text(std::string_view name);

template <class T> T Get(std::string_view name)
{
    return ParsedSetting<T>(Text(name));
}

Color ColorOf(std::string_view name);
// Returns a number from the theme: the size of a font, a length, or a duration in seconds.
float Number(std::string_view name);

// For tests: adds values and styles, written as in a theme file.
void Add(std::string_view xml);

} // namespace Engine::Theme
