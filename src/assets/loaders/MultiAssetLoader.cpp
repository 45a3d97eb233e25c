#include "assets/loaders/MultiAssetLoader.h"

#include "core/Log.h"

namespace Orvel::AssetManagement {

Task<Asset> MultiAssetLoader::LoadAssetAsync(std::string path, AssetKind kind)
{
    for (const auto& loader : _loaderList) {
        Asset asset = co_await loader->LoadAssetAsync(path, kind);
        if (!IsMissing(asset))
            co_return asset;
    }
    LOG_ERROR("MultiAssetLoader:ファイルが見つからない {}", path);
    co_return Asset();
}

} // namespace Orvel::AssetManagement
