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

// One argument of Format: a number, bool, text, date, span or enumeration (shown by name; "D" gives its number).
// An empty optional shows as nothing.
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

    // With a pattern as it stands behind the colon of a placeholder: "D3", "#,0", "yyyy/MM/dd".
    std::string ToString(std::string_view pattern = {}) const;

private:
    Value _value;
};

// Fills the placeholders {0}, {0:pattern} and {0,width:pattern}; "{{" and "}}" are braces. It never fails, for texts
// may come from downloads: a stray brace or a placeholder without an argument stays as written, and is logged once.
// The result is the same on every machine.
std::string FormatList(std::string_view text, std::span<const FormatArgument> arguments);

template <class... Arguments> std::string Format(std::string_view text, const Arguments&... arguments)
{
    return FormatList(text, std::initializer_list<FormatArgument>{FormatArgument(arguments)...});
}

// How many arguments the text asks for (its highest placeholder plus one); nothing when it has a stray brace.
std::optional<int> CountPlaceholders(std::string_view text);
// Whether Format with that many arguments would fill all of the text.
bool IsFormat(std::string_view text, int argumentCount);

} // namespace Engine
