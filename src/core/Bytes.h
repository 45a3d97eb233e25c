#pragma once

#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

using Bytes = std::vector<std::uint8_t>;
using ByteView = std::span<const std::uint8_t>;

inline ByteView AsBytes(std::string_view text)
{
    return {reinterpret_cast<const std::uint8_t*>(text.data()), text.size()};
}

inline std::string_view AsText(ByteView bytes)
{
    return {reinterpret_cast<const char*>(bytes.data()), bytes.size()};
}

Bytes ToBytes(std::string_view text);
void Append(Bytes& bytes, ByteView more);

// ToHex() writes lower-case digits. FromHex() accepts both cases and skips spaces; it returns nothing when the text is
// not hexadecimal.
std::string ToHex(ByteView bytes);
std::optional<Bytes> FromHex(std::string_view text);

// Base64 with the standard alphabet and "=" padding.
std::string ToBase64(ByteView bytes);
std::optional<Bytes> FromBase64(std::string_view text);

// Base64 with the URL-safe alphabet, which has "-" and "_" instead of "+" and "/". ToBase64Url() writes no padding.
// FromBase64Url() accepts texts with or without padding.
std::string ToBase64Url(ByteView bytes);
std::optional<Bytes> FromBase64Url(std::string_view text);

} // namespace Engine
