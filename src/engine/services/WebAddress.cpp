#include "engine/services/WebAddress.h"

#include "core/Strings.h"

namespace Engine {
namespace {

// Removes the part of the text before the first of these separators, and returns this part. The separator itself stays
// in the text.
std::string_view TakeUntil(std::string_view& text, std::string_view separators)
{
    const std::string_view taken = text.substr(0, text.find_first_of(separators));
    text.remove_prefix(taken.size());
    return taken;
}

bool IsScheme(std::string_view text)
{
    return !text.empty() && text[0] >= 'a' && text[0] <= 'z'
           && text.find_first_not_of("abcdefghijklmnopqrstuvwxyz0123456789+-.") == std::string_view::npos;
}

std::string HostOf(std::string_view authority)
{
    if (const std::size_t endOfName = authority.rfind('@'); endOfName != std::string_view::npos)
        authority.remove_prefix(endOfName + 1);
    const bool hasPort = authority.contains(':') && !authority.ends_with(']');
    return ToLower(hasPort ? authority.substr(0, authority.rfind(':')) : authority);
}

} // namespace

std::optional<WebAddress> WebAddress::Parse(std::string_view text)
{
    if (std::ranges::any_of(text, [](unsigned char character) { return character < ' ' || character == 0x7F; }))
        return std::nullopt;

    WebAddress address;
    address.Scheme = ToLower(TakeUntil(text, ":"));
    if (text.empty() || !IsScheme(address.Scheme))
        return std::nullopt;
    text.remove_prefix(1);

    if (text.starts_with("//")) {
        text.remove_prefix(2);
        // Browsers treat a backslash like a slash, so the host ends there too.
        address.Host = HostOf(TakeUntil(text, "/\\?#"));
    }
    address.Path = TakeUntil(text, "?#");
    if (text.starts_with('?'))
        address.Query = TakeUntil(text, "#").substr(1);
    return address;
}

std::string WebAddress::WithoutSecrets() const
{
    return fmt::format("{}:{}{}{}", Scheme, Host.empty() ? "" : "//", Host, Path);
}

} // namespace Engine
