#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace Engine {

// The parts of an address such as "https://name@host:443/path?query#place", as far as it takes to judge it.
struct WebAddress {
    // Nothing unless the text begins with a scheme and is free of control characters.
    static std::optional<WebAddress> Parse(std::string_view text);

    bool IsWebPage() const { return (Scheme == "http" || Scheme == "https") && !Host.empty(); }
    // Where the settings name no real site. No name below "example" ever belongs to anybody.
    bool IsPlaceholder() const { return Host.ends_with(".example"); }
    // Without name and query, which may hold a password or a signature: for logs and for showing.
    std::string WithoutSecrets() const;

    std::string Scheme; // in lower case
    std::string Host;   // in lower case, without the port
    std::string Path;
    std::string Query;
};

} // namespace Engine
