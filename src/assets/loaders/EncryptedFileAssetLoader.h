#pragma once

#include "assets/loaders/FileAssetLoader.h"

namespace Orvel::AssetManagement {

// Reads the file whose name is the path with ".enc" behind it, and deciphers it on a worker.
class EncryptedFileAssetLoader : public IAssetLoader {
public:
    // The base is that of a FileAssetLoader.
    explicit EncryptedFileAssetLoader(std::string basePath);

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;

private:
    std::shared_ptr<FileAssetLoader> _files;
};

} // namespace Orvel::AssetManagement
