#pragma once

// How the values of settings are written in layouts. To teach it another type, declare beside that type
//     void ParseSetting(std::string_view text, MyType& value);
// and throw FieldError for text that is none.

#include "core/Enum.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace Engine {

struct Box;
struct Color;
struct Margins;
struct Vector2;
struct Vector3;
struct Vector4;

void ParseSetting(std::string_view text, bool& value); // yes, no, true, false
void ParseSetting(std::string_view text, int& value);
void ParseSetting(std::string_view text, std::int64_t& value);
void ParseSetting(std::string_view text, float& value);
void ParseSetting(std::string_view text, double& value);
void ParseSetting(std::string_view text, std::string& value);
void ParseSetting(std::string_view text, Vector2& value); // "x y", or one number for both
void ParseSetting(std::string_view text, Vector3& value); // "x y z", "x y" with z = 0, or one number for all
void ParseSetting(std::string_view text, Vector4& value);
void ParseSetting(std::string_view text, Box& value);     // "x y width height"
void ParseSetting(std::string_view text, Margins& value); // "left top right bottom", "sideways upright", or one number
void ParseSetting(std::string_view text, Color& value);

// For parsers: numbers separated by blanks; the entries of a list without the blanks around them.
std::vector<float> ParseNumbers(std::string_view text);
std::vector<std::string_view> SplitSettingList(std::string_view text, bool alsoAtBlanks);

// By name, in any case of letters, or by number.
std::int64_t ParseEnumSetting(std::string_view text, const EnumTable& table);

template <DescribedEnum Enumeration> void ParseSetting(std::string_view text, Enumeration& value)
{
    value = static_cast<Enumeration>(ParseEnumSetting(text, DescribeEnum(value)));
}

// Empty text is no value.
template <class T> void ParseSetting(std::string_view text, std::optional<T>& value)
{
    if (text.empty())
        return value.reset();
    T parsed{};
    ParseSetting(text, parsed);
    value = std::move(parsed);
}

// Entries are separated by commas. Between numbers, switches, colours and names of an enumeration, blanks do too.
template <class T> void ParseSetting(std::string_view text, std::vector<T>& value)
{
    std::vector<T> entries;
    for (const std::string_view entryText : SplitSettingList(text, std::is_scalar_v<T> || std::is_same_v<T, Color>)) {
        T entry{};
        ParseSetting(entryText, entry);
        entries.push_back(std::move(entry));
    }
    value = std::move(entries);
}

template <class T> T ParsedSetting(std::string_view text)
{
    T value{};
    ParseSetting(text, value);
    return value;
}

} // namespace Engine
