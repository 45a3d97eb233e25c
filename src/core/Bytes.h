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

// The same memory seen the other way.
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

// Lower-case digits. Reading takes both cases and skips blanks; it gives nothing for a text that is not hexadecimal.
std::string ToHex(ByteView bytes);
std::optional<Bytes> FromHex(std::string_view text);

// The standard alphabet with "=" padding.
std::string ToBase64(ByteView bytes);
std::optional<Bytes> FromBase64(std::string_view text);

// "-" and "_" for "+" and "/", written without padding and read with or without it.
std::string ToBase64Url(ByteView bytes);
std::optional<Bytes> FromBase64Url(std::string_view text);

} // namespace Engine
