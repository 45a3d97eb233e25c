#include "assets/loaders/FileAssetLoader.h"

#include "core/Files.h"
#include "core/Places.h"
#include "engine/net/Url.h"
#include "engine/net/WebRequest.h"
#include "engine/tasks/Workers.h"

namespace Orvel::AssetManagement {

Task<Asset> FileAssetLoader::LoadAssetAsync(std::string path, AssetKind kind)
{
    if (kind == AssetKind::Template || (!_basePath.empty() && !SafePath(path)))
        co_return Asset();

    WebResponse response = co_await SendAsync({.Url = _basePath.empty() ? path : _basePath + EscapeUrlPath(path)});
    if (!response.Succeeded())
        co_return Asset();
    if (kind == AssetKind::Bytes)
        co_return std::move(response.Body);
    co_return co_await OnWorker(
        [content = std::move(response.Body), kind] mutable { return DecodeAsset(std::move(content), kind); });
}

StreamingAssetsAssetLoader::StreamingAssetsAssetLoader() : FileAssetLoader(FileUrl(Places::Packaged()) + "/") {}

} // namespace Orvel::AssetManagement
