#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "tools/pack/Problems.h"

namespace Packer {

// The source files from which one revision is made.
struct Sources {
    // Maps the names of files to their paths on this machine. In `Files` and `Bundles`, these are the names that the
    // game uses for the files. In `Tables`, the names only decide the order of the files.
    using Named = std::map<std::string, std::filesystem::path>;

    // Adds the files in tables/, files/, download/ and bundles/ below `root`, and server/checks.txt. A file replaces a
    // file of the same name from an earlier root. Only files named checks.txt replace nothing: the checks of all roots
    // are used.
    void AddRoot(const std::filesystem::path& root, Problems& problems);

    // The source files of each table, by the table's name. "CardMaster.txt" comes first, then further files such as
    // "CardMaster.events.txt", sorted by name.
    std::map<std::string, Named> Tables;
    std::vector<std::filesystem::path> Checks;
    std::vector<std::filesystem::path> ServerChecks;
    Named Files;
    std::map<std::string, Named> Bundles;
    // Whether the rendered songs and pictures are among the files.
    bool HasMedia = false;
};

// Returns a text that changes whenever the file changes. It consists of the path, the size and the time of the last
// change, so the file does not have to be read.
std::string StampOf(const std::filesystem::path& file);

} // namespace Packer
