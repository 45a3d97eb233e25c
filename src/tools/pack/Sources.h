#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "tools/pack/Problems.h"

namespace Packer {

// The files that one revision is made from.
struct Sources {
    // Each file on the disk by the name that it gets in the game.
    using Named = std::map<std::string, std::filesystem::path>;

    // Adds what a folder has in tables/, in files/ or download/, and in bundles/, and the checks of its server/. Where
    // two folders have a file of one name, the later wins.
    void AddRoot(const std::filesystem::path& root, Problems& problems);

    // By table; "CardMaster.txt" comes first, then the others such as "CardMaster.events.txt" by name.
    std::map<std::string, Named> Tables;
    std::vector<std::filesystem::path> Checks;
    std::vector<std::filesystem::path> ServerChecks;
    Named Files;
    std::map<std::string, Named> Bundles;
    // Whether the rendered songs and pictures are among them.
    bool HasMedia = false;
};

// Changes whenever the file does, without reading it.
std::string StampOf(const std::filesystem::path& file);

} // namespace Packer
