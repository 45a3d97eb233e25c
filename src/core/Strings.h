#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// Without white space at either end, the full-width blank included.
std::string_view Trim(std::string_view text);
// Empty pieces are kept.
std::vector<std::string> Split(std::string_view text, char separator);
std::string ReplaceAll(std::string_view text, std::string_view from, std::string_view to);
// These two change ASCII letters only.
std::string ToLower(std::string_view text);
std::string ToUpper(std::string_view text);

// The whole text as a decimal number with an optional sign, blanks around it allowed; nothing when it is none.
std::optional<int> ParseInt(std::string_view text);
std::optional<std::int64_t> ParseLong(std::string_view text);
std::optional<float> ParseFloat(std::string_view text);
std::optional<double> ParseDouble(std::string_view text);

} // namespace Engine
