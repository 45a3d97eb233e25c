#pragma once

#include "assets/caches/Cache.h"
#include "assets/loaders/IAssetLoader.h"
#include "engine/assets/Archive.h"

namespace Orvel::AssetManagement {

// The open bundles by name, from plain files in the bundle folder.
class AssetBundleCache : public Cache<Archive> {
public:
    AssetBundleCache();

    // Reads files as this cache expects them on the disk, by their whole addresses.
    const std::shared_ptr<IAssetLoader>& FileListLoader() const { return _fileListLoader; }
    // The address of a file in the bundle folder.
    static std::string AddressOf(std::string_view fileName);

protected:
    explicit AssetBundleCache(std::shared_ptr<IAssetLoader> fileListLoader);

    Task<std::shared_ptr<Archive>> LoadAsync(std::string name) override;

private:
    std::shared_ptr<IAssetLoader> _fileListLoader;
};

// The same from enciphered files, as they are downloaded.
class EncryptedAssetBundleCache : public AssetBundleCache {
public:
    EncryptedAssetBundleCache();

protected:
    Task<std::shared_ptr<Archive>> LoadAsync(std::string name) override;
};

} // namespace Orvel::AssetManagement
