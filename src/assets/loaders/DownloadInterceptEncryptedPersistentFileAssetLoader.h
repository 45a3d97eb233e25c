#pragma once

#include "assets/downloads/DownloadOptions.h"
#include "assets/loaders/EncryptedFileAssetLoader.h"

namespace Orvel::AssetManagement {

// Reads downloaded files. A file that is missing on the device or out of date is downloaded first. When a file that was
// already on the device turns out to be damaged, it is downloaded once more.
class DownloadInterceptEncryptedPersistentFileAssetLoader : public EncryptedFileAssetLoader {
public:
    // `basePath` is put in front of every path. It is empty, or a folder of the resource list such as
    // "ondemand/spine/".
    explicit DownloadInterceptEncryptedPersistentFileAssetLoader(std::string basePath);

    // Downloads the file if needed, without reading it. `file` is its path in the resource list; returns false when the
    // list does not contain it. Because the caller is waiting for the file, the task does not retry forever: after
    // `mostAttempts` at the latest, it fails with a RequestException.
    static Task<bool> FetchAsync(std::string file, int mostAttempts = FewAttempts);

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;

private:
    std::string _basePath;
};

} // namespace Orvel::AssetManagement
