#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace Engine {

// The parts of an address such as "https://name@host:443/path?query#place", without its name, port and place.
struct WebAddress {
    // Empty unless the text begins with a scheme and contains no control characters.
    static std::optional<WebAddress> Parse(std::string_view text);

    bool IsWebPage() const { return (Scheme == "http" || Scheme == "https") && !Host.empty(); }
    // Whether the address is only a placeholder in the settings, because there is no real site. Host names that end in
    // ".example" are reserved, so they never belong to anybody.
    bool IsPlaceholder() const { return Host.ends_with(".example"); }
    // The address without user name and query, which may contain a password or a signature. Used in logs, and where the
    // player sees the address.
    std::string WithoutSecrets() const;

    std::string Scheme; // in lower case
    std::string Host;   // in lower case, without the port
    std::string Path;
    std::string Query;
};

} // namespace Engine
