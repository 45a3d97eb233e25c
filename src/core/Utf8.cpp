#include "core/Utf8.h"

#include <bit>

namespace Engine::Utf8 {
namespace {

bool IsCharacter(char32_t value)
{
    return value <= 0x10FFFF && (value < 0xD800 || value > 0xDFFF);
}

int EncodedLength(char32_t character)
{
    return character < 0x80 ? 1 : character < 0x800 ? 2 : character < 0x10000 ? 3 : 4;
}

std::size_t Advance(std::string_view text, std::size_t position, std::size_t characters)
{
    for (; characters > 0 && position < text.size(); --characters)
        Next(text, position);
    return position;
}

} // namespace

char32_t Next(std::string_view text, std::size_t& position)
{
    const auto lead = static_cast<unsigned char>(text[position++]);
    if (lead < 0x80)
        return lead;
    const int length = std::countl_one(lead);
    if (length < 2 || length > 4 || position + length - 1 > text.size())
        return Replacement;

    char32_t character = lead & (0x7F >> length);
    for (const char byte : text.substr(position, length - 1)) {
        if ((byte & 0xC0) != 0x80)
            return Replacement;
        character = character << 6 | (byte & 0x3F);
    }
    if (!IsCharacter(character) || EncodedLength(character) != length)
        return Replacement;
    position += length - 1;
    return character;
}

void Append(std::string& text, char32_t character)
{
    if (!IsCharacter(character))
        character = Replacement;
    const int length = EncodedLength(character);
    const unsigned leadBits = length == 1 ? 0 : 0xFF00 >> length;
    text += static_cast<char>(leadBits | character >> 6 * (length - 1));
    for (int following = length - 2; following >= 0; --following)
        text += static_cast<char>(0x80 | (character >> 6 * following & 0x3F));
}

std::u32string Decode(std::string_view text)
{
    std::u32string characters;
    for (std::size_t position = 0; position < text.size();)
        characters += Next(text, position);
    return characters;
}

std::string Encode(std::u32string_view characters)
{
    std::string text;
    for (const char32_t character : characters)
        Append(text, character);
    return text;
}

bool IsValid(std::string_view text)
{
    return Encode(Decode(text)) == text;
}

std::size_t Length(std::string_view text)
{
    std::size_t length = 0;
    for (std::size_t position = 0; position < text.size(); ++length)
        Next(text, position);
    return length;
}

std::string_view Substring(std::string_view text, std::size_t start, std::size_t count)
{
    const std::size_t first = Advance(text, 0, start);
    return text.substr(first, Advance(text, first, count) - first);
}

bool IsWhiteSpace(char32_t character)
{
    constexpr std::u32string_view Blanks = U" \t\n\v\f\r\x85\u00A0\u1680\u2028\u2029\u202F\u205F\u3000";
    return Blanks.contains(character) || (character >= 0x2000 && character <= 0x200A);
}

char32_t FoldCase(char32_t character)
{
    // `Distance` is added to the code of a capital letter to get that of the small letter. In ranges with a distance of
    // 1, capital and small letters alternate.
    struct Capitals {
        char32_t First, Last, Distance;
    };
    constexpr Capitals Ranges[] = {
        {'A', 'Z', 32},     {0xC0, 0xD6, 32},   {0xD8, 0xDE, 32},     {0x100, 0x12E, 1},  {0x132, 0x136, 1},
        {0x139, 0x147, 1},  {0x14A, 0x176, 1},  {0x179, 0x17D, 1},    {0x391, 0x3A1, 32}, {0x3A3, 0x3AB, 32},
        {0x400, 0x40F, 80}, {0x410, 0x42F, 32}, {0xFF21, 0xFF3A, 32},
    };
    for (const auto& [first, last, distance] : Ranges)
        if (character >= first && character <= last && (distance > 1 || (character - first) % 2 == 0))
            return character + distance;
    return character;
}

} // namespace Engine::Utf8
