#pragma once

#include <filesystem>
#include <optional>
#include <vector>

#include "shared/resources/PublishedRevision.h"
#include "tools/pack/Problems.h"

namespace Packer {

struct Order {
    // Folders with tables/, files/ or download/, and bundles/.
    std::vector<std::filesystem::path> Roots;
    // Whether the rendered songs and pictures are among them, so that their absence is a problem.
    bool HasMedia = false;
    // The folder of resources to publish in.
    std::filesystem::path Resources;
};

// Checks the sources and publishes them as a revision. With any problem it gives nothing, and nothing changes.
std::optional<Orvel::AssetManagement::PublishedRevision> Pack(const Order& order, Problems& problems);

} // namespace Packer
