#pragma once

#include "engine/math/Color.h"
#include "engine/scene/SettingText.h"

#include <string>
#include <string_view>

// The named values of content/theme, for code. Names are those of the layouts without the dollar sign: "pink",
// "pink/40", "open.ease". An unknown name throws. Each call looks the value up: keep what is needed every frame.
namespace Engine::Theme {

std::string Text(std::string_view name);

template <class T> T Get(std::string_view name)
{
    return ParsedSetting<T>(Text(name));
}

Color ColorOf(std::string_view name);
// A type size, a measure, or the seconds of a motion.
float Number(std::string_view name);

// For tests: further values and styles, written like a theme file.
void Add(std::string_view xml);

} // namespace Engine::Theme
