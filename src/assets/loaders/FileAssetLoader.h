#pragma once

#include "assets/loaders/IAssetLoader.h"

namespace Orvel::AssetManagement {

// Reads files that are not enciphered, by URL. When the request fails, the result is empty and nothing is logged.
class FileAssetLoader : public IAssetLoader {
public:
    // Paths are appended to `basePath`, and cannot lead out of it. When `basePath` is empty, each path must be a whole
    // URL.
    explicit FileAssetLoader(std::string basePath) : _basePath(std::move(basePath)) {}

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;

private:
    std::string _basePath;
};

// Reads the files that are packaged with the program and not enciphered.
class StreamingAssetsAssetLoader : public FileAssetLoader {
public:
    StreamingAssetsAssetLoader();
};

} // namespace Orvel::AssetManagement
