#pragma once

#include <filesystem>
#include <optional>
#include <vector>

#include "shared/resources/PublishedRevision.h"
#include "tools/pack/Problems.h"

namespace Packer {

struct Order {
    // The content folders to read: each may have tables/, files/, download/, bundles/ and server/.
    std::vector<std::filesystem::path> Roots;
    // Whether Roots include the rendered songs and pictures. Only then are missing songs and pictures reported.
    bool HasMedia = false;
    // The folder in which the revision is published.
    std::filesystem::path Resources;
};

// Checks the sources and publishes them as a revision. If there are any problems, publishes nothing, and returns an
// empty optional.
std::optional<Orvel::AssetManagement::PublishedRevision> Pack(const Order& order, Problems& problems);

} // namespace Packer
