#include "engine/scene/SettingText.h"

#include "engine/math/Box.h"
#include "engine/math/Color.h"
#include "engine/math/Margins.h"
#include "engine/math/Vector3.h"
#include "engine/math/Vector4.h"
#include "engine/scene/Field.h"

#include <algorithm>
#include <cctype>
#include <charconv>
#include <cmath>

#include <fmt/core.h>

namespace Engine {

namespace {

constexpr std::string_view Blanks = " \t\r\n";

[[noreturn]] void Refuse(std::string_view text, std::string_view expected)
{
    throw FieldError(fmt::format("'{}' is not {}", text, expected));
}

std::string_view WithoutBlanks(std::string_view text)
{
    const auto first = text.find_first_not_of(Blanks);
    return first == text.npos ? std::string_view() : text.substr(first, text.find_last_not_of(Blanks) + 1 - first);
}

template <class Number> std::optional<Number> ReadNumber(std::string_view text)
{
    text = WithoutBlanks(text);
    Number number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size() || !std::isfinite(static_cast<double>(number)))
        return std::nullopt;
    return number;
}

template <class Number> Number ParseNumber(std::string_view text)
{
    const auto number = ReadNumber<Number>(text);
    if (!number)
        Refuse(text, std::is_integral_v<Number> ? "a whole number" : "a number");
    return *number;
}

bool EqualButForCase(std::string_view left, std::string_view right)
{
    const auto lower = [](unsigned char letter) { return std::tolower(letter); };
    return std::ranges::equal(left, right, {}, lower, lower);
}

} // namespace

void ParseSetting(std::string_view text, bool& value)
{
    if (text != "yes" && text != "true" && text != "no" && text != "false")
        Refuse(text, "yes or no");
    value = text == "yes" || text == "true";
}

void ParseSetting(std::string_view text, int& value)
{
    value = ParseNumber<int>(text);
}

void ParseSetting(std::string_view text, std::int64_t& value)
{
    value = ParseNumber<std::int64_t>(text);
}

void ParseSetting(std::string_view text, float& value)
{
    value = ParseNumber<float>(text);
}

void ParseSetting(std::string_view text, double& value)
{
    value = ParseNumber<double>(text);
}

void ParseSetting(std::string_view text, std::string& value)
{
    value = text;
}

void ParseSetting(std::string_view text, Vector2& value)
{
    const auto numbers = ParseNumbers(text);
    if (numbers.empty() || numbers.size() > 2)
        Refuse(text, "one or two numbers");
    value = {numbers.front(), numbers.back()};
}

void ParseSetting(std::string_view text, Vector3& value)
{
    const auto numbers = ParseNumbers(text);
    if (numbers.empty() || numbers.size() > 3)
        Refuse(text, "one, two or three numbers");
    if (numbers.size() == 1)
        value = {numbers[0], numbers[0], numbers[0]};
    else
        value = {numbers[0], numbers[1], numbers.size() == 3 ? numbers[2] : 0};
}

void ParseSetting(std::string_view text, Vector4& value)
{
    const auto numbers = ParseNumbers(text);
    if (numbers.size() != 4)
        Refuse(text, "four numbers");
    value = {numbers[0], numbers[1], numbers[2], numbers[3]};
}

void ParseSetting(std::string_view text, Box& value)
{
    Vector4 numbers;
    ParseSetting(text, numbers);
    value = {numbers.x, numbers.y, numbers.z, numbers.w};
}

void ParseSetting(std::string_view text, Margins& value)
{
    const auto numbers = ParseNumbers(text);
    const std::size_t count = numbers.size();
    if (count != 1 && count != 2 && count != 4)
        Refuse(text, "one, two or four numbers");
    value = {numbers[0], numbers[1 % count], numbers[2 % count], numbers[3 % count]};
}

void ParseSetting(std::string_view text, Color& value)
{
    const auto color = ParseColor(WithoutBlanks(text));
    if (!color)
        Refuse(text, "a colour");
    value = *color;
}

std::vector<float> ParseNumbers(std::string_view text)
{
    std::vector<float> numbers;
    ParseSetting(text, numbers);
    return numbers;
}

std::vector<std::string_view> SplitSettingList(std::string_view text, bool alsoAtBlanks)
{
    std::vector<std::string_view> entries;
    if (WithoutBlanks(text).empty())
        return entries;
    for (std::size_t start = 0; start <= text.size();) {
        const std::size_t end = std::min(text.find_first_of(alsoAtBlanks ? ", \t\r\n" : ",", start), text.size());
        const std::string_view entry = WithoutBlanks(text.substr(start, end - start));
        if (!entry.empty() || !alsoAtBlanks)
            entries.push_back(entry);
        start = end + 1;
    }
    return entries;
}

std::int64_t ParseEnumSetting(std::string_view text, const EnumTable& table)
{
    std::string names;
    for (const EnumTable::Entry& entry : table.Entries()) {
        if (EqualButForCase(entry.Name, text))
            return entry.Value;
        names += fmt::format("{}{}", names.empty() ? "" : ", ", entry.Name);
    }
    const auto number = ReadNumber<std::int64_t>(text);
    if (!number)
        Refuse(text, "one of " + names);
    return *number;
}

} // namespace Engine
