#include "assets/loaders/DownloadInterceptEncryptedPersistentFileAssetLoader.h"

#include "assets/downloads/RevisionManager.h"
#include "core/Log.h"
#include "core/Places.h"
#include "engine/net/Url.h"

namespace Orvel::AssetManagement {

DownloadInterceptEncryptedPersistentFileAssetLoader::DownloadInterceptEncryptedPersistentFileAssetLoader(
    std::string basePath)
    : EncryptedFileAssetLoader(FileUrl(Places::Persistent()) + "/" + EscapeUrlPath(basePath)),
      _basePath(std::move(basePath))
{
}

Task<Asset> DownloadInterceptEncryptedPersistentFileAssetLoader::LoadAssetAsync(std::string path, AssetKind kind)
{
    const std::string file = _basePath + path;
    const auto revisions = RevisionManager::Instance();
    if (!revisions || !co_await revisions->DownloadAsync(file)) {
        LOG_INFO("ダウンロード失敗 {}", file);
        co_return Asset();
    }
    co_return co_await EncryptedFileAssetLoader::LoadAssetAsync(std::move(path), kind);
}

} // namespace Orvel::AssetManagement
