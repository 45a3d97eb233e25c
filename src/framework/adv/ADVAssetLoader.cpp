#include "framework/adv/ADVAssetLoader.h"

#include "core/Files.h"
#include "engine/layout/Layouts.h"
#include "framework/adv/ADVUtility.h"

namespace Orvel::ADV {

Task<Asset> ADVAssetLoader::LoadAssetAsync(std::string path, AssetKind kind)
{
    path = ADVUtility::NormalizePath(path);
    if (!_loader || !SafePath(path))
        co_return Asset();
    Asset asset = co_await _loader->LoadAssetAsync(path, kind);
    if (IsMissing(asset) && kind == AssetKind::Template && Layouts::Exists(path))
        asset = co_await Layouts::LoadAsync(path);
    co_return asset;
}

} // namespace Orvel::ADV
