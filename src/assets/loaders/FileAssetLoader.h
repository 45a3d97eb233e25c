#pragma once

#include "assets/loaders/IAssetLoader.h"

namespace Orvel::AssetManagement {

// Reads plain files at an address. A request that fails gives nothing, without a line in the log.
class FileAssetLoader : public IAssetLoader {
public:
    // Paths are appended to `basePath` and cannot lead out of it. With an empty base they are whole addresses.
    explicit FileAssetLoader(std::string basePath) : _basePath(std::move(basePath)) {}

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;

private:
    std::string _basePath;
};

// The plain files that are packaged with the program.
class StreamingAssetsAssetLoader : public FileAssetLoader {
public:
    StreamingAssetsAssetLoader();
};

} // namespace Orvel::AssetManagement
