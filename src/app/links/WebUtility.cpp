#include "app/links/WebUtility.h"

#include "core/Strings.h"

std::string WebUtility::ToBase64UrlString(ByteView bytes)
{
    return ToBase64Url(bytes);
}

Bytes WebUtility::FromBase64UrlString(std::string_view text)
{
    if (auto bytes = FromBase64Url(text))
        return std::move(*bytes);
    throw std::invalid_argument("The text is not Base64.");
}

std::string WebUtility::UrlEncode(std::string_view text)
{
    std::string encoded;
    for (const unsigned char byte : text) {
        if (byte < 0x80 && (std::isalnum(byte) || std::string_view("-._~").contains(static_cast<char>(byte))))
            encoded += static_cast<char>(byte);
        else
            encoded += fmt::format("%{:02X}", byte);
    }
    return encoded;
}

std::map<std::string, std::string> WebUtility::ParseQueryString(std::string_view url)
{
    std::map<std::string, std::string> values;
    const std::size_t mark = url.find('?');
    if (mark == std::string_view::npos)
        return values;

    for (const std::string& piece : Split(url.substr(mark + 1), '&')) {
        const std::vector<std::string> parts = Split(piece, '=');
        if (!values.emplace(parts[0], parts.size() > 1 ? parts[1] : "").second)
            throw std::invalid_argument("The query repeats a key.");
    }
    return values;
}
