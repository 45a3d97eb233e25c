#pragma once

#include "assets/loaders/FileAssetLoader.h"

namespace Orvel::AssetManagement {

// Reads enciphered files. The name of each file is the path with ".enc" appended. They are deciphered on a worker
// thread.
class EncryptedFileAssetLoader : public IAssetLoader {
public:
    // Paths are appended to `basePath`, and cannot lead out of it. When `basePath` is empty, each path must be a whole
    // URL.
    explicit EncryptedFileAssetLoader(std::string basePath);

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;

private:
    std::shared_ptr<FileAssetLoader> _files;
};

} // namespace Orvel::AssetManagement
