#include "assets/bundles/AssetBundleCache.h"

#include "assets/loaders/EncryptedFileAssetLoader.h"
#include "engine/net/Url.h"
#include "shared/Config.h"

namespace Orvel::AssetManagement {

AssetBundleCache::AssetBundleCache() : AssetBundleCache(std::make_shared<FileAssetLoader>("")) {}

AssetBundleCache::AssetBundleCache(std::shared_ptr<IAssetLoader> fileListLoader)
    : _fileListLoader(std::move(fileListLoader))
{
}

std::string AssetBundleCache::AddressOf(std::string_view fileName)
{
    return FileUrl(Config::Instance().AssetBundlesPath()) + EscapeUrlPath(fileName);
}

Task<std::shared_ptr<Archive>> AssetBundleCache::LoadAsync(std::string name)
{
    return Archive::OpenFileAsync(Config::Instance().AssetBundlesPath() + name);
}

EncryptedAssetBundleCache::EncryptedAssetBundleCache()
    : AssetBundleCache(std::make_shared<EncryptedFileAssetLoader>(""))
{
}

Task<std::shared_ptr<Archive>> EncryptedAssetBundleCache::LoadAsync(std::string name)
{
    std::optional<Bytes> bytes = co_await FileListLoader()->LoadAsync<Bytes>(AddressOf(name));
    if (!bytes)
        co_return nullptr;
    co_return co_await Archive::OpenAsync(std::move(*bytes));
}

} // namespace Orvel::AssetManagement
