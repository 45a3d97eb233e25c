#pragma once

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

#include "shared/resources/ResourceList.h"

namespace Orvel::AssetManagement {

// One revision in a folder of resources, which the packer writes and the server serves. The folder has a subfolder for
// each revision, named by its hash, and the file "current": the number and the hash of the newest one.
struct PublishedRevision {
    std::filesystem::path Resources;
    std::uint32_t Revision = 0;
    std::string Hash;

    // What the build packs: without the heavy media for tests, with them for ./play.
    static std::filesystem::path TestFolder();
    static std::filesystem::path PlayFolder();

    // Nothing when nothing was published there.
    static std::optional<PublishedRevision> Current(const std::filesystem::path& resources);
    // The last step of publishing, once all files are in place.
    void MakeCurrent() const;

    std::filesystem::path Folder() const { return Resources / Hash; }
    // The deciphered content for a path of the resource list; nothing when there is no such file.
    std::optional<Bytes> Read(std::string_view path) const;
    ResourceList ReadList() const;
    // Drops the master tables and lets them read from this revision.
    void UseTables() const;
};

} // namespace Orvel::AssetManagement
