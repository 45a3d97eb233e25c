#include "core/Format.h"

#include <mutex>
#include <set>

#include <fmt/format.h>

#include "core/FunctionRef.h"
#include "core/Log.h"
#include "core/NumberFormat.h"
#include "core/Strings.h"
#include "core/Utf8.h"

namespace Engine {
namespace {

constexpr std::size_t None = std::string_view::npos;
// The largest width and index that a placeholder may have. Without a limit, a downloaded text could ask for gigabytes
// of spaces.
constexpr int MaxWidth = 999;

struct Placeholder {
    std::string_view Written;
    int Index;
    int Width;
    std::string_view Pattern;
};

// Returns the placeholder at the very start of the text, if there is a valid one.
std::optional<Placeholder> ReadPlaceholder(std::string_view text)
{
    const std::size_t end = text.find_first_of("{}", 1);
    if (text[0] != '{' || end == None || text[end] != '}' || text[1] < '0' || text[1] > '9')
        return std::nullopt;

    const std::string_view inside = text.substr(1, end - 1);
    const std::string_view numbers = inside.substr(0, inside.find(':'));
    const std::size_t comma = numbers.find(',');
    const std::optional<int> index = ParseInt(numbers.substr(0, comma));
    const std::optional<int> width = comma == None ? 0 : ParseInt(numbers.substr(comma + 1));
    if (!index || !width || *index > MaxWidth || *width > MaxWidth || *width < -MaxWidth)
        return std::nullopt;
    const std::string_view pattern = inside.substr(std::min(numbers.size() + 1, inside.size()));
    return Placeholder{text.substr(0, end + 1), *index, *width, pattern};
}

// Splits a text into plain text and placeholders, and calls `plain` or `fill` for each piece, in the order of the text.
// Returns false when the text has a stray brace, which is passed to `plain`.
bool Walk(std::string_view text, FunctionRef<void(std::string_view)> plain, FunctionRef<void(const Placeholder&)> fill)
{
    bool isSound = true;
    for (std::size_t brace; (brace = text.find_first_of("{}")) != None;) {
        plain(text.substr(0, brace));
        text.remove_prefix(brace);
        if (const std::optional<Placeholder> placeholder = ReadPlaceholder(text)) {
            fill(*placeholder);
            text.remove_prefix(placeholder->Written.size());
        } else {
            const bool isDoubled = text.size() > 1 && text[1] == text[0];
            isSound &= isDoubled;
            plain(text.substr(0, 1));
            text.remove_prefix(isDoubled ? 2 : 1);
        }
    }
    plain(text);
    return isSound;
}

std::string Pad(const std::string& text, int width)
{
    const int missing = width == 0 ? 0 : std::abs(width) - static_cast<int>(Utf8::Length(text));
    const std::string blanks(std::max(missing, 0), ' ');
    return width < 0 ? text + blanks : blanks + text;
}

void LogOnce(std::string_view text, std::size_t argumentCount)
{
    static std::mutex mutex;
    static std::set<std::string> logged;
    std::unique_lock lock(mutex);
    const bool isNew = logged.emplace(text).second;
    lock.unlock();
    if (isNew)
        LOG_ERROR("The text \"{}\" does not fit its {} argument(s)", text, argumentCount);
}

// Writes a time span. In the pattern, "d" is the number of whole days, "h" the hours from 0 to 23, and the letters m, s
// and f mean the same as for dates. The character after a backslash is copied as it is.
std::string FormatSpan(TimeSpan span, std::string_view pattern)
{
    std::string text;
    if (span < TimeSpan()) {
        span = -span;
        text = pattern.empty() ? "-" : "";
    }
    if (pattern.empty())
        pattern = span.Days() > 0 ? "d.hh:mm:ss" : "hh:mm:ss";

    const Date clock = Date() + span;
    while (!pattern.empty()) {
        std::string_view run = pattern.substr(0, pattern.find_first_not_of(pattern.front()));
        if (run[0] == '\\') {
            run = pattern.substr(0, 2);
            text += run.substr(1);
        } else if (run[0] == 'd' || run[0] == 'h') {
            text += fmt::format("{:0{}}", run[0] == 'd' ? span.Days() : span.Hours(), run.size());
        } else {
            text += std::string_view("msf").contains(run[0]) ? clock.ToString(run) : std::string(run);
        }
        pattern.remove_prefix(run.size());
    }
    return text;
}

struct Printer {
    std::string operator()(const std::string& text) const { return text; }
    std::string operator()(bool flag) const { return flag ? "True" : "False"; }
    std::string operator()(Date date) const { return date.ToString(Pattern.empty() ? "yyyy/MM/dd HH:mm:ss" : Pattern); }
    std::string operator()(TimeSpan span) const { return FormatSpan(span, Pattern); }
    std::string operator()(auto number) const { return FormatNumber(number, Pattern); }
    std::string operator()(FormatArgument::Enumerator member) const
    {
        return Pattern.empty() ? member.Names->NameOf(member.Value) : FormatNumber(member.Value, Pattern);
    }

    std::string_view Pattern;
};

} // namespace

FormatArgument::FormatArgument(std::string_view text) : _value(std::string(text)) {}

std::string FormatArgument::ToString(std::string_view pattern) const
{
    return std::visit(Printer{pattern}, _value);
}

std::string FormatList(std::string_view text, std::span<const FormatArgument> arguments)
{
    std::string result;
    bool lacksArgument = false;
    const auto fill = [&](const Placeholder& placeholder) {
        if (placeholder.Index < std::ssize(arguments)) {
            result += Pad(arguments[placeholder.Index].ToString(placeholder.Pattern), placeholder.Width);
        } else {
            result += placeholder.Written;
            lacksArgument = true;
        }
    };
    if (!Walk(text, [&](std::string_view plain) { result += plain; }, fill) || lacksArgument)
        LogOnce(text, arguments.size());
    return result;
}

std::optional<int> CountPlaceholders(std::string_view text)
{
    int count = 0;
    const auto note = [&](const Placeholder& placeholder) { count = std::max(count, placeholder.Index + 1); };
    return Walk(text, [](std::string_view) {}, note) ? std::optional(count) : std::nullopt;
}

bool IsFormat(std::string_view text, int argumentCount)
{
    const std::optional<int> count = CountPlaceholders(text);
    return count && *count <= argumentCount;
}

} // namespace Engine
