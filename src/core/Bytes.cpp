#include "core/Bytes.h"

namespace Engine {
namespace {

constexpr std::string_view HexDigits = "0123456789abcdef";
constexpr std::string_view Base64Digits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
constexpr std::string_view Base64UrlDigits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_";

std::string EncodeSixBits(ByteView bytes, std::string_view digits)
{
    std::string text;
    unsigned pending = 0; // the bits that have been read; the lowest `bits` of them are not written yet
    int bits = 0;
    for (const std::uint8_t byte : bytes) {
        pending = pending << 8 | byte;
        for (bits += 8; bits >= 6; bits -= 6)
            text += digits[pending >> (bits - 6) & 63];
    }
    if (bits > 0)
        text += digits[pending << (6 - bits) & 63];
    return text;
}

std::optional<Bytes> DecodeSixBits(std::string_view text, std::string_view digits)
{
    for (int padding = 0; padding < 2 && text.ends_with('='); ++padding)
        text.remove_suffix(1);
    if (text.size() % 4 == 1)
        return std::nullopt;

    Bytes bytes;
    unsigned pending = 0; // the bits that have been read; the lowest `bits` of them are not written yet
    int bits = 0;
    for (const char character : text) {
        const std::size_t digit = digits.find(character);
        if (digit == std::string_view::npos)
            return std::nullopt;
        pending = pending << 6 | digit;
        bits += 6;
        if (bits >= 8) {
            bits -= 8;
            bytes.push_back(pending >> bits & 255);
        }
    }
    return bytes;
}

} // namespace

Bytes ToBytes(std::string_view text)
{
    return {text.begin(), text.end()};
}

void Append(Bytes& bytes, ByteView more)
{
    bytes.insert(bytes.end(), more.begin(), more.end());
}

std::string ToHex(ByteView bytes)
{
    std::string text;
    for (const std::uint8_t byte : bytes)
        text += {HexDigits[byte >> 4], HexDigits[byte & 15]};
    return text;
}

std::optional<Bytes> FromHex(std::string_view text)
{
    Bytes bytes;
    bool halfRead = false;
    for (const char character : text) {
        if (character == ' ')
            continue;
        const bool isUpperCase = character >= 'A' && character <= 'F';
        const std::size_t digit = HexDigits.find(isUpperCase ? character - 'A' + 'a' : character);
        if (digit == std::string_view::npos)
            return std::nullopt;
        if (halfRead)
            bytes.back() |= digit;
        else
            bytes.push_back(digit << 4);
        halfRead = !halfRead;
    }
    return halfRead ? std::nullopt : std::optional(bytes);
}

std::string ToBase64(ByteView bytes)
{
    std::string text = EncodeSixBits(bytes, Base64Digits);
    text.resize((text.size() + 3) / 4 * 4, '=');
    return text;
}

std::optional<Bytes> FromBase64(std::string_view text)
{
    return text.size() % 4 == 0 ? DecodeSixBits(text, Base64Digits) : std::nullopt;
}

std::string ToBase64Url(ByteView bytes)
{
    return EncodeSixBits(bytes, Base64UrlDigits);
}

std::optional<Bytes> FromBase64Url(std::string_view text)
{
    return DecodeSixBits(text, Base64UrlDigits);
}

} // namespace Engine
