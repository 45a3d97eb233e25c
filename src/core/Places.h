#pragma once

#include <filesystem>

namespace Engine {

// The folders and files of this run of the program. Except for the packaged folder, they are in the data folder of the
// run. The folders there are created when they are first asked for.
class Places {
public:
    // Call this at the start, before any file is used. Removes the leftovers of interrupted writes from the folder, but
    // nothing else, because the folder may contain files that are not the game's. A program that never calls this
    // function, such as a test, gets a temporary data folder, which is removed when the program exits.
    static void SetDataFolder(const std::filesystem::path& folder);
    static void SetPackagedFolder(const std::filesystem::path& folder);

    static std::filesystem::path Data();
    // For downloads and caches. When the player clears the cache, everything in this folder is deleted, except for a
    // few subfolders such as the recordings.
    static std::filesystem::path Persistent();
    // The files that are shipped with the program; read only. By default, this is the folder "packaged" in the build
    // folder.
    static std::filesystem::path Packaged();
    static std::filesystem::path Temporary();

    static std::filesystem::path ConsoleLog();
    static std::filesystem::path PreferencesFile();
};

} // namespace Engine
