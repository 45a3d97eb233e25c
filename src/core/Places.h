#pragma once

#include <filesystem>

namespace Engine {

// Where one run keeps its files. All but the packaged place lie below the run's data folder; folders exist once they
// were asked for.
class Places {
public:
    // Called at the start, before any file is used. Removes the leftovers of interrupted writes, and nothing else: the
    // folder may be one that somebody keeps other files in. A program that never calls it, such as a test, gets a fresh
    // folder that goes when it exits.
    static void SetDataFolder(const std::filesystem::path& folder);
    static void SetPackagedFolder(const std::filesystem::path& folder);

    static std::filesystem::path Data();
    // Downloads and caches; clearing the cache sweeps it.
    static std::filesystem::path Persistent();
    // What ships with the program; read only. By default "packaged" in the build folder.
    static std::filesystem::path Packaged();
    static std::filesystem::path Temporary();

    // These two are files.
    static std::filesystem::path ConsoleLog();
    static std::filesystem::path PreferencesFile();
};

} // namespace Engine
