#pragma once

#include "assets/downloads/DownloadOptions.h"
#include "assets/loaders/EncryptedFileAssetLoader.h"

namespace Orvel::AssetManagement {

// Reads downloaded files, and fetches those first that are not on the device or not current. One that turns out
// to be damaged is fetched once more.
class DownloadInterceptEncryptedPersistentFileAssetLoader : public EncryptedFileAssetLoader {
public:
    // `basePath` is empty or a folder of the resource list, such as "ondemand/spine/".
    explicit DownloadInterceptEncryptedPersistentFileAssetLoader(std::string basePath);

    // Only fetches. False when the resource list does not name the file. Somebody is waiting for it, so after a few
    // attempts it fails with a RequestException.
    static Task<bool> FetchAsync(std::string file, int mostAttempts = FewAttempts);

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;

private:
    std::string _basePath;
};

} // namespace Orvel::AssetManagement
