#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/Format.h"

namespace Engine {
struct Color;
}

namespace Orvel::Extensions {

// "<color=#RRGGBBAA>text</color>". Only the client links this one.
std::string SetColor(std::string_view text, Color color);
// Deletes everything that looks like a tag.
std::string RemoveRichTextTag(std::string_view text);
// Markup that shows the text as it was typed, whatever tags a player has put into it.
std::string UnableRichText(std::string_view text);

// "MaxHp" and "max_hp", for ASCII letters.
std::string CamelToSnake(std::string_view text);
std::string SnakeToCamel(std::string_view text);
std::string ToNonBreakingSpace(std::string_view text);
std::string ToStringWithComma(const FormatArgument& number);
// Empty lines are kept.
std::vector<std::string> SplitByNewline(std::string_view text);

// "st" and "21st".
std::string GetOrdinal(int number);
std::string AddOrdinal(int number);

} // namespace Orvel::Extensions
