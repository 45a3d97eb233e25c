#pragma once

#include "assets/loaders/EncryptedFileAssetLoader.h"

namespace Orvel::AssetManagement {

// Reads downloaded files, and fetches those first that are not on the device or not current.
class DownloadInterceptEncryptedPersistentFileAssetLoader : public EncryptedFileAssetLoader {
public:
    // `basePath` is empty or a folder of the resource list, such as "ondemand/spine/".
    explicit DownloadInterceptEncryptedPersistentFileAssetLoader(std::string basePath);

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;

private:
    std::string _basePath;
};

} // namespace Orvel::AssetManagement
