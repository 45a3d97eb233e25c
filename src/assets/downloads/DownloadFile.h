#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace Orvel::AssetManagement {

// A file of the resource list that still has to be downloaded.
struct DownloadFile {
    std::string Path;
    int Size = 0; // in bytes

    bool operator==(const DownloadFile&) const = default;
};

inline std::int64_t TotalSize(const std::vector<DownloadFile>& files)
{
    std::int64_t total = 0;
    for (const DownloadFile& file : files)
        total += file.Size;
    return total;
}

} // namespace Orvel::AssetManagement

using Orvel::AssetManagement::DownloadFile;
