#pragma once

#include <filesystem>

namespace Engine {

// The folders and files of this run of the program. All except the packaged folder are inside the run's data folder,
// where each folder is created when it is first asked for.
class Places {
public:
    // Call it at the start, before any file is used. It removes the leftovers of interrupted writes, but nothing else,
    // because the folder may contain files that are not the game's. A program that never calls it, such as a test, gets
    // a temporary data folder, which is removed when the program exits.
    static void SetDataFolder(const std::filesystem::path& folder);
    static void SetPackagedFolder(const std::filesystem::path& folder);

    static std::filesystem::path Data();
    // For downloads and caches. When the player clears the cache, all of it is deleted except a few folders, such as
    // the recordings.
    static std::filesystem::path Persistent();
    // The files that are shipped with the program; read only. By default, this is the folder "packaged" in the build
    // folder.
    static std::filesystem::path Packaged();
    static std::filesystem::path Temporary();

    // These two are files, not folders.
    static std::filesystem::path ConsoleLog();
    static std::filesystem::path PreferencesFile();
};

} // namespace Engine
