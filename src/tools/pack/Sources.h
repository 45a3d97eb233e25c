#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "tools/pack/Problems.h"

namespace Packer {

// The source files from which one revision is made.
struct Sources {
    // Paths on the disk, by the name that the file gets in the game.
    using Named = std::map<std::string, std::filesystem::path>;

    // Adds what the folder has in tables/, files/, download/ and bundles/, and the checks.txt in its server/. When two
    // folders have a file of the same name, the one that was added later wins.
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

// Returns a text that changes whenever the file does. It is made from the path, the size and the time of the last
// change, so that the file need not be read.
std::string StampOf(const std::filesystem::path& file);

} // namespace Packer
