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
    // Whether these folders include the rendered songs and pictures. If so, a missing one is reported as a problem.
    bool HasMedia = false;
    // The folder in which the revision is published.
    std::filesystem::path Resources;
};

// Checks the sources and publishes them as a revision. When there is any problem, it publishes nothing and returns
// nothing.
std::optional<Orvel::AssetManagement::PublishedRevision> Pack(const Order& order, Problems& problems);

} // namespace Packer
