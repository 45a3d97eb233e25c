#pragma once

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

#include "shared/resources/ResourceList.h"

namespace Orvel::AssetManagement {

// One revision of the resources that the client downloads. The packer writes it, and the server sends its files. The
// folder of resources has a subfolder for each revision, named by its hash, and a file "current" with the number and
// the hash of the newest revision.
struct PublishedRevision {
    std::filesystem::path Resources;
    std::uint32_t Revision = 0;
    std::string Hash;

    // The two folders of revisions that the build packs. The one for tests lacks large media, such as songs. The one
    // for ./play has everything.
    static std::filesystem::path TestFolder();
    static std::filesystem::path PlayFolder();

    // Returns the newest revision in the folder, or nothing when there is none.
    static std::optional<PublishedRevision> Current(const std::filesystem::path& resources);
    // Makes this the newest revision. Call it last, when all files are in place.
    void MakeCurrent() const;

    std::filesystem::path Folder() const { return Resources / Hash; }
    // Returns the decrypted content of a file by its path in the resource list, or nothing when there is no such file.
    std::optional<Bytes> Read(std::string_view path) const;
    ResourceList ReadList() const;
    // Makes this process read its master tables from this revision, and drops the tables that are already loaded.
    void UseTables() const;
};

} // namespace Orvel::AssetManagement
