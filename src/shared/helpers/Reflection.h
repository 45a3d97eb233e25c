#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace Orvel {

// Values that a text can show by naming a path, such as "{Player.Name}". Texts are downloaded, so they can only use
// values for which Expose() was called.
class Reflection {
public:
    static void Expose(std::string path, std::function<std::string()> read);

    static std::optional<std::string> GetValue(std::string_view path);
    // Replaces each "{path}" by its value. A path without a value stays as it is.
    static std::string ReplaceValues(std::string_view text);
};

} // namespace Orvel
