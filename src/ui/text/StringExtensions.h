#pragma once

#include "engine/math/Color.h"

#include <string_view>

class StringExtensions {
public:
    // Takes the same texts as ParseColor(), such as "#FF4FA8" or "red".
    static Color ParseOrDefault(std::string_view text, Color defaultValue)
    {
        return ParseColor(text).value_or(defaultValue);
    }
};
