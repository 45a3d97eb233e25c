#pragma once

#include "assets/caches/Cache.h"
#include "assets/loaders/IAssetLoader.h"
#include "engine/assets/Archive.h"

namespace Orvel::AssetManagement {

// The open bundles, by name. This class reads unencrypted files from the bundle folder. EncryptedAssetBundleCache below
// reads encrypted ones.
class AssetBundleCache : public Cache<Archive> {
public:
    AssetBundleCache();

    // Despite its name, this loader loads any file in the bundle folder, not only the list of bundles. AddressOf()
    // returns the path to pass to it. In an EncryptedAssetBundleCache, it also deciphers the files.
    const std::shared_ptr<IAssetLoader>& FileListLoader() const { return _fileListLoader; }
    static std::string AddressOf(std::string_view fileName);

protected:
    explicit AssetBundleCache(std::shared_ptr<IAssetLoader> fileListLoader);

    Task<std::shared_ptr<Archive>> LoadAsync(std::string name) override;

private:
    std::shared_ptr<IAssetLoader> _fileListLoader;
};

// Like AssetBundleCache, but for encrypted files. Downloaded bundles are encrypted.
class EncryptedAssetBundleCache : public AssetBundleCache {
public:
    EncryptedAssetBundleCache();

protected:
    Task<std::shared_ptr<Archive>> LoadAsync(std::string name) override;
};

} // namespace Orvel::AssetManagement
