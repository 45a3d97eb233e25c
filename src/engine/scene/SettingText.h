#pragma once

// Reads the values of settings, as they are written in layouts. To support another type, declare this next to the type:
//
//     void ParseSetting(std::string_view text, MyType& value);
//
// The function must throw FieldError when the text is not such a value.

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
void ParseSetting(std::string_view text, Margins& value); // "left top right bottom", "horizontal vertical" or "all"
void ParseSetting(std::string_view text, Color& value);

// Helpers for writing a ParseSetting(). ParseNumbers() reads numbers that are separated by blanks or commas.
// SplitSettingList() splits a list at its commas, and if wanted at blanks too. It removes the blanks around each entry.
std::vector<float> ParseNumbers(std::string_view text);
std::vector<std::string_view> SplitSettingList(std::string_view text, bool alsoAtBlanks);

// The text is the name of an enumerator, in upper or lower case, or its number.
std::int64_t ParseEnumSetting(std::string_view text, const EnumTable& table);

template <DescribedEnum Enumeration> void ParseSetting(std::string_view text, Enumeration& value)
{
    value = static_cast<Enumeration>(ParseEnumSetting(text, DescribeEnum(value)));
}

template <class T> void ParseSetting(std::string_view text, std::optional<T>& value)
{
    if (text.empty())
        return value.reset();
    T parsed{};
    ParseSetting(text, parsed);
    value = std::move(parsed);
}

// The entries are separated by commas. Numbers, booleans, colours and enumerators may also be separated by blanks.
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
