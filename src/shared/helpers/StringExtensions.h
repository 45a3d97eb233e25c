#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/Format.h"

namespace Engine {
struct Color;
}

namespace Orvel::Extensions {

// Returns "<color=#RRGGBBAA>text</color>". Only the client defines this function, so the server cannot call it.
std::string SetColor(std::string_view text, Color color);
// Removes everything that looks like a tag.
std::string RemoveRichTextTag(std::string_view text);
// Returns markup that shows the text exactly as it was typed, even if a player has typed tags.
std::string UnableRichText(std::string_view text);

// CamelToSnake() turns "MaxHp" into "max_hp", and SnakeToCamel() does the reverse. Both support only ASCII letters.
std::string CamelToSnake(std::string_view text);
std::string SnakeToCamel(std::string_view text);
std::string ToNonBreakingSpace(std::string_view text);
std::string ToStringWithComma(const FormatArgument& number);
// Empty lines are kept.
std::vector<std::string> SplitByNewline(std::string_view text);

// GetOrdinal(21) returns "st", and AddOrdinal(21) returns "21st".
std::string GetOrdinal(int number);
std::string AddOrdinal(int number);

} // namespace Orvel::Extensions
