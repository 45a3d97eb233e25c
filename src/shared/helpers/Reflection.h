#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace Orvel {

// Values that a text may ask for by a path such as "Player.Name". Texts come from downloads, so they reach only what
// was exposed here, which at first is nothing.
class Reflection {
public:
    static void Expose(std::string path, std::function<std::string()> read);

    static std::optional<std::string> GetValue(std::string_view path);
    // Replaces each "{path}" by its value; one without a value stays as written.
    static std::string ReplaceValues(std::string_view text);
};

} // namespace Orvel
