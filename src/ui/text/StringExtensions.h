#pragma once

#include "engine/math/Color.h"

#include <string_view>

class StringExtensions {
public:
    // Takes "#RRGGBB" and "#RRGGBBAA".
    static Color ParseOrDefault(std::string_view text, Color defaultValue)
    {
        return ParseColor(text).value_or(defaultValue);
    }
};
