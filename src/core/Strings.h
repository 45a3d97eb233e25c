#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// Removes the white space at both ends, including full-width spaces.
std::string_view Trim(std::string_view text);
// Empty pieces are kept.
std::vector<std::string> Split(std::string_view text, char separator);
std::string ReplaceAll(std::string_view text, std::string_view from, std::string_view to);
// ToLower() and ToUpper() change ASCII letters only.
std::string ToLower(std::string_view text);
std::string ToUpper(std::string_view text);

// Read the whole text as a decimal number. It may have a sign, and white space around it. The result is empty when the
// text is not a number or the number does not fit the type.
std::optional<int> ParseInt(std::string_view text);
std::optional<std::int64_t> ParseLong(std::string_view text);
std::optional<float> ParseFloat(std::string_view text);
std::optional<double> ParseDouble(std::string_view text);

} // namespace Engine
