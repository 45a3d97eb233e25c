#include "engine/net/Url.h"

#include <fmt/core.h>

namespace Engine {

std::string EscapeUrlPath(std::string_view path)
{
    constexpr std::string_view Unreserved = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789/-._~";
    std::string escaped;
    for (const char character : path) {
        if (Unreserved.contains(character))
            escaped += character;
        else
            escaped += fmt::format("%{:02X}", static_cast<unsigned char>(character));
    }
    return escaped;
}

std::string FileUrl(const std::filesystem::path& path)
{
    return "file://" + EscapeUrlPath(absolute(path).string());
}

} // namespace Engine
