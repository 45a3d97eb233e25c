#include "core/Strings.h"

#include <charconv>
#include <cmath>

#include "core/Utf8.h"

namespace Engine {
namespace {

template <class Number> std::optional<Number> ParseNumber(std::string_view text)
{
    text = Trim(text);
    if (text.starts_with('+') && !text.starts_with("+-"))
        text.remove_prefix(1);
    Number number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    const bool isNumber = error == std::errc() && end == text.data() + text.size() && std::isfinite(number);
    return isNumber ? std::optional(number) : std::nullopt;
}

std::string ShiftLetters(std::string_view text, char from, char to)
{
    std::string shifted(text);
    for (char& character : shifted)
        if (character >= from && character < from + 26)
            character += to - from;
    return shifted;
}

} // namespace

std::string_view Trim(std::string_view text)
{
    std::size_t first = text.size();
    std::size_t end = text.size();
    for (std::size_t position = 0; position < text.size();) {
        const std::size_t start = position;
        if (!Utf8::IsWhiteSpace(Utf8::Next(text, position))) {
            first = std::min(first, start);
            end = position;
        }
    }
    return text.substr(first, end - first);
}

std::vector<std::string> Split(std::string_view text, char separator)
{
    std::vector<std::string> pieces;
    for (std::size_t end; (end = text.find(separator)) != std::string_view::npos; text.remove_prefix(end + 1))
        pieces.emplace_back(text.substr(0, end));
    pieces.emplace_back(text);
    return pieces;
}

std::string ReplaceAll(std::string_view text, std::string_view from, std::string_view to)
{
    std::string result;
    for (std::size_t found; !from.empty() && (found = text.find(from)) != std::string_view::npos;) {
        result.append(text.substr(0, found)).append(to);
        text.remove_prefix(found + from.size());
    }
    return result.append(text);
}

std::string ToLower(std::string_view text)
{
    return ShiftLetters(text, 'A', 'a');
}

std::string ToUpper(std::string_view text)
{
    return ShiftLetters(text, 'a', 'A');
}

std::optional<int> ParseInt(std::string_view text)
{
    return ParseNumber<int>(text);
}

std::optional<std::int64_t> ParseLong(std::string_view text)
{
    return ParseNumber<std::int64_t>(text);
}

std::optional<float> ParseFloat(std::string_view text)
{
    return ParseNumber<float>(text);
}

std::optional<double> ParseDouble(std::string_view text)
{
    return ParseNumber<double>(text);
}

} // namespace Engine
