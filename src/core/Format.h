#pragma once

#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <variant>

#include "core/Date.h"
#include "core/Enum.h"

namespace Engine {

// One argument of Format(): a number, bool, text, date, time span or enumeration. An enumeration is shown by its name,
// or with the pattern "D" by its number. An empty optional is shown as an empty text.
class FormatArgument {
public:
    struct Enumerator {
        std::int64_t Value;
        const EnumTable* Names;
    };
    using Value =
        std::variant<std::string, std::int64_t, std::uint64_t, float, double, bool, Date, TimeSpan, Enumerator>;

    FormatArgument(std::string_view text);
    FormatArgument(const std::string& text) : FormatArgument(std::string_view(text)) {}
    FormatArgument(const char* text) : FormatArgument(std::string_view(text ? text : "")) {}
    FormatArgument(char character) : FormatArgument(std::string_view(&character, 1)) {}
    FormatArgument(std::same_as<bool> auto flag) : _value(flag) {}
    FormatArgument(std::signed_integral auto number) : _value(static_cast<std::int64_t>(number)) {}
    template <std::unsigned_integral Number>
        requires(!std::same_as<Number, bool>)
    FormatArgument(Number number) : _value(static_cast<std::uint64_t>(number))
    {
    }
    FormatArgument(float number) : _value(number) {}
    FormatArgument(double number) : _value(number) {}
    FormatArgument(Date date) : _value(date) {}
    FormatArgument(TimeSpan span) : _value(span) {}
    template <class Enumeration>
        requires std::is_enum_v<Enumeration>
    FormatArgument(Enumeration value) : _value(static_cast<std::int64_t>(value))
    {
        if constexpr (DescribedEnum<Enumeration>)
            _value = Enumerator{static_cast<std::int64_t>(value), &DescribeEnum(value)};
    }
    template <class T>
    FormatArgument(const std::optional<T>& value) : FormatArgument(value ? FormatArgument(*value) : FormatArgument(""))
    {
    }

    // `pattern` is what stands after the colon in a placeholder, such as "D3", "#,0" or "yyyy/MM/dd".
    std::string ToString(std::string_view pattern = {}) const;

private:
    Value _value;
};

// Replaces the placeholders {0}, {0:pattern} and {0,width:pattern} in the text by the arguments. "{{" and "}}" become
// single braces. The function never fails, because texts may come from downloads: a stray brace, or a placeholder
// without an argument, stays as it is. Each text with such a fault is logged once. The result is the same on every
// machine.
std::string FormatList(std::string_view text, std::span<const FormatArgument> arguments);

template <class... Arguments> std::string Format(std::string_view text, const Arguments&... arguments)
{
    return FormatList(text, std::initializer_list<FormatArgument>{FormatArgument(arguments)...});
}

// Returns how many arguments the text needs: the highest number in a placeholder, plus one. Empty when the text has a
// stray brace.
std::optional<int> CountPlaceholders(std::string_view text);
// Whether the text has no stray brace, and `argumentCount` arguments are enough for its placeholders.
bool IsFormat(std::string_view text, int argumentCount);

} // namespace Engine
