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

Task<bool> DownloadInterceptEncryptedPersistentFileAssetLoader::FetchAsync(std::string file, int mostAttempts)
{
    const auto revisions = RevisionManager::Instance();
    if (!revisions)
        co_return false;

    std::optional<Network::RequestException> failure;
    const auto noteFailure = [&failure](const Network::RequestException& error) { failure = error; };
    if (co_await revisions->DownloadAsync(file, {.OnFailure = noteFailure, .MostAttempts = mostAttempts}))
        co_return true;
    if (failure && revisions->ServerItems().contains(file))
        throw Network::RequestException(failure->Code(), fmt::format("Cannot fetch {}: {}", file, failure->what()));
    co_return false;
}

Task<Asset> DownloadInterceptEncryptedPersistentFileAssetLoader::LoadAssetAsync(std::string path, AssetKind kind)
{
    const std::string file = _basePath + path;
    const auto revisions = RevisionManager::Instance();
    const bool wasOnDevice = revisions && revisions->DownloadedItems().contains(file);
    if (!co_await FetchAsync(file)) {
        LOG_INFO("ダウンロード失敗 {}", file);
        co_return Asset();
    }

    const auto loaded = co_await Outcome(EncryptedFileAssetLoader::LoadAssetAsync(path, kind));
    const bool isReadable = kind != AssetKind::Template && !IsPlainPath(file);
    if (!wasOnDevice || !isReadable || (loaded && !IsMissing(*loaded)))
        co_return *loaded;

    LOG_WARNING("{} is damaged, and is downloaded again", file);
    revisions->DeleteFiles([&file](const std::string& each, int) { return each == file; });
    co_return co_await LoadAssetAsync(std::move(path), kind);
}

} // namespace Orvel::AssetManagement
