#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// The one store of text by key that outlives a run. Changes may be lost until they are flushed. Main thread only.
class Preferences {
public:
    static bool Has(std::string_view key);
    // Empty when the key is missing.
    static std::string Get(std::string_view key);
    // Those of all keys.
    static std::vector<std::string> Values();
    static void Set(std::string_view key, std::string_view value);
    static void Delete(std::string_view key);
    static void DeleteAll();

    // Replaces the file with the whole store; only its owner can read it.
    static void Flush();
    // Moves the file to `preferences.damaged` and begins an empty store. A file that cannot be read goes so by itself.
    static void SetAside();
    // Whether that has happened since this was last asked.
    static bool TakeSetAsideNotice();

    // Forgets what was not flushed, as a restart would.
    static void Reload();
};

} // namespace Engine
