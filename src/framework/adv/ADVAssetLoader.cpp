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
    if (kind == AssetKind::Template && Layouts::Exists(path))
        co_return co_await Layouts::LoadAsync(path);
    co_return co_await _loader->LoadAssetAsync(path, kind);
}

} // namespace Orvel::ADV
