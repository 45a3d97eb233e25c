#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// Stores texts by key, and keeps them for later runs of the program. Until Flush() is called, changes may get lost.
// Only for the main thread.
class Preferences {
public:
    static bool Has(std::string_view key);
    // Empty when the key is missing.
    static std::string Get(std::string_view key);
    static std::vector<std::string> Values();
    static void Set(std::string_view key, std::string_view value);
    static void Delete(std::string_view key);
    static void DeleteAll();

    // Writes the whole store to its file, which only its owner can read.
    static void Flush();
    // Renames the file to `preferences.damaged`, and begins an empty store. This also happens by itself when the file
    // turns out to be damaged.
    static void SetAside();
    // Whether the file has been set aside since the last call of this function.
    static bool TakeSetAsideNotice();

    // Forgets all changes that have not been flushed, as a restart of the program would.
    static void Reload();
};

} // namespace Engine
