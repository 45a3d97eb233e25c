#include "core/NumberFormat.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <optional>

#include <fmt/format.h>

#include "core/Strings.h"

namespace Engine {
namespace {

constexpr std::size_t None = std::string_view::npos;

// A number as its decimal digits. Numbers are rounded by their digits, so that 1.005 gives 1.01. Rounding the binary
// value would give 1.00, because this value is slightly smaller than 1.005.
struct Decimal {
    explicit Decimal(std::string_view text) : IsNegative(text.starts_with('-'))
    {
        text.remove_prefix(IsNegative);
        const std::size_t point = text.find('.');
        Whole = text.substr(0, point);
        Fraction = point == None ? "" : text.substr(point + 1);
        Tidy();
    }

    bool IsZero() const { return Whole.empty() && Fraction.empty(); }

    void MultiplyBy100()
    {
        Fraction += "00";
        Whole += Fraction.substr(0, 2);
        Fraction.erase(0, 2);
        Tidy();
    }

    void RoundTo(std::size_t decimals)
    {
        if (Fraction.size() <= decimals)
            return;
        std::string digits = "0" + Whole + Fraction.substr(0, decimals);
        if (Fraction[decimals] >= '5') {
            auto digit = digits.rbegin();
            for (; *digit == '9'; ++digit)
                *digit = '0';
            ++*digit;
        }
        Whole = digits.substr(0, digits.size() - decimals);
        Fraction = digits.substr(digits.size() - decimals);
        Tidy();
    }

    void Tidy()
    {
        Whole.erase(0, Whole.find_first_not_of('0'));
        Fraction.erase(Fraction.find_last_not_of('0') + 1);
    }

    bool IsNegative;
    std::string Whole;    // without leading zeros
    std::string Fraction; // without trailing zeros
};

// One section of a pattern: how to write the digits, and what text to put around them. A pattern may have several
// sections, with ";" between them.
struct Layout {
    explicit Layout(std::string_view section)
    {
        const std::size_t first = section.find_first_of("0#.");
        HasDigits = section.find_first_of("0#") != None;
        IsPercent = section.contains('%');
        Before = section.substr(0, HasDigits ? first : None);
        if (!HasDigits)
            return;
        const std::size_t end = section.find_last_of("0#") + 1;
        After = section.substr(end);

        const std::string_view digits = section.substr(first, end - first);
        const std::string_view whole = digits.substr(0, digits.find('.'));
        const std::string_view fraction = digits.substr(std::min(whole.size() + 1, digits.size()));
        HasThousands = whole.contains(',');
        if (const std::size_t zero = whole.find('0'); zero != None)
            LeastWhole = whole.size() - zero - std::ranges::count(whole.substr(zero), ',');
        LeastDecimals = fraction.rfind('0') + 1;
        MostDecimals = fraction.size();
    }

    Decimal Rounded(Decimal number) const
    {
        if (IsPercent)
            number.MultiplyBy100();
        number.RoundTo(MostDecimals);
        return number;
    }

    // Writes the number without its sign.
    std::string Show(const Decimal& number) const
    {
        if (!HasDigits)
            return std::string(Before);
        std::string digits = fmt::format("{:0>{}}", number.Whole, LeastWhole);
        for (int place = std::ssize(digits) - 3; HasThousands && place > 0; place -= 3)
            digits.insert(place, ",");
        if (LeastDecimals > 0 || !number.Fraction.empty())
            digits += fmt::format(".{:0<{}}", number.Fraction, LeastDecimals);
        return fmt::format("{}{}{}", Before, digits, After);
    }

    std::string_view Before;
    std::string_view After;
    bool HasDigits = false;
    bool HasThousands = false;
    bool IsPercent = false;
    std::size_t LeastWhole = 0;
    std::size_t LeastDecimals = 0;
    std::size_t MostDecimals = 0;
};

// Reads a pattern that consists of one letter and perhaps a number. `capital` is the letter, which may also be in lower
// case. Returns 3 for "D3", and -1 for "D". Empty when the pattern has any other form.
std::optional<int> PrecisionOf(std::string_view pattern, char capital)
{
    if (pattern.empty() || pattern.size() > 3 || ToUpper(pattern)[0] != capital
        || pattern.find_first_not_of("0123456789", 1) != None)
        return std::nullopt;
    return ParseInt(pattern.substr(1)).value_or(-1);
}

// Replaces a short pattern by what it stands for: "F1" becomes "0.0".
std::string Expand(std::string_view pattern, const Decimal& number)
{
    const auto decimals = [](int precision) { return "." + std::string(precision < 0 ? 2 : precision, '0'); };
    if (pattern.empty())
        return "0." + std::string(number.Fraction.size(), '0') + "#";
    if (const auto precision = PrecisionOf(pattern, 'D'))
        return std::string(std::max(*precision, 1), '0');
    if (const auto precision = PrecisionOf(pattern, 'F'))
        return *precision == 0 ? "0" : "0" + decimals(*precision);
    if (const auto precision = PrecisionOf(pattern, 'N'))
        return *precision == 0 ? "#,0" : "#,0" + decimals(*precision);
    return std::string(pattern);
}

std::string FormatDecimal(const Decimal& number, std::string_view pattern)
{
    const std::vector<std::string> sections = Split(Expand(pattern, number), ';');
    const auto has = [&](std::size_t index) { return index < sections.size() && !sections[index].empty(); };

    const bool showsOwnSign = number.IsNegative && has(1);
    const Layout layout(sections[showsOwnSign ? 1 : 0]);
    const Decimal rounded = layout.Rounded(number);
    if (rounded.IsZero())
        return Layout(sections[has(2) ? 2 : 0]).Show(rounded);
    return (number.IsNegative && !showsOwnSign ? "-" : "") + layout.Show(rounded);
}

template <class Integer> std::string FormatInteger(Integer number, std::string_view pattern)
{
    if (pattern.empty())
        return std::to_string(number);
    if (const auto width = PrecisionOf(pattern, 'X')) {
        const std::string digits = fmt::format("{:0{}x}", number, std::max(*width, 1));
        return pattern[0] == 'X' ? ToUpper(digits) : digits;
    }
    return FormatDecimal(Decimal(std::to_string(number)), pattern);
}

template <class Real> std::string FormatReal(Real number, std::string_view pattern)
{
    if (!std::isfinite(number))
        return std::isnan(number) ? "NaN" : number < 0 ? "-Infinity" : "Infinity";
    char text[400]; // the smallest double has 324 decimals
    char* end = std::to_chars(text, std::end(text), number, std::chars_format::fixed).ptr;
    return FormatDecimal(Decimal({text, end}), pattern);
}

} // namespace

std::string FormatNumber(std::int64_t number, std::string_view pattern)
{
    return FormatInteger(number, pattern);
}

std::string FormatNumber(std::uint64_t number, std::string_view pattern)
{
    return FormatInteger(number, pattern);
}

std::string FormatNumber(float number, std::string_view pattern)
{
    return FormatReal(number, pattern);
}

std::string FormatNumber(double number, std::string_view pattern)
{
    return FormatReal(number, pattern);
}

} // namespace Engine
