#include "shared/helpers/StringExtensions.h"

#include "core/Strings.h"

namespace Orvel::Extensions {

std::string RemoveRichTextTag(std::string_view text)
{
    std::string plain;
    while (!text.empty()) {
        const std::size_t end = text.starts_with('<') ? text.find('>') : std::string_view::npos;
        const bool isTag = end != std::string_view::npos && end > 1;
        if (!isTag)
            plain += text.front();
        text.remove_prefix(isTag ? end + 1 : 1);
    }
    return plain;
}

std::string UnableRichText(std::string_view text)
{
    constexpr std::string_view ClosingTag = "</noparse>";
    std::string markup = "<noparse>";
    for (std::size_t index = 0; index < text.size(); ++index) {
        markup += text[index];
        // Without this invisible space, a "</noparse>" in the text would end the part that is shown as typed.
        if (text[index] == '<' && ToLower(text.substr(index, ClosingTag.size())) == ClosingTag)
            markup += "\u200B";
    }
    return markup.append(ClosingTag);
}

std::string CamelToSnake(std::string_view text)
{
    std::string snake;
    for (const char character : text) {
        if (character >= 'A' && character <= 'Z' && !snake.empty())
            snake += '_';
        snake += character;
    }
    return ToLower(snake);
}

std::string SnakeToCamel(std::string_view text)
{
    std::string camel;
    for (std::size_t index = 0; index < text.size(); ++index) {
        const bool startsWord = index > 0 && text[index] == '_' && index + 1 < text.size();
        const std::string_view character = text.substr(index += startsWord, 1);
        camel += index == 0 || startsWord ? ToUpper(character) : std::string(character);
    }
    return camel;
}

std::string ToNonBreakingSpace(std::string_view text)
{
    return ReplaceAll(text, " ", "\u00A0");
}

std::string ToStringWithComma(const FormatArgument& number)
{
    return number.ToString("#,##0");
}

std::vector<std::string> SplitByNewline(std::string_view text)
{
    return Split(ReplaceAll(text, "\r\n", "\n"), '\n');
}

std::string GetOrdinal(int number)
{
    constexpr const char* Suffixes[] = {"th", "st", "nd", "rd"};
    const int lastDigit = number % 10;
    const bool isTeen = number / 10 % 10 == 1;
    return Suffixes[lastDigit >= 1 && lastDigit <= 3 && !isTeen ? lastDigit : 0];
}

std::string AddOrdinal(int number)
{
    return std::to_string(number) + GetOrdinal(number);
}

} // namespace Orvel::Extensions
