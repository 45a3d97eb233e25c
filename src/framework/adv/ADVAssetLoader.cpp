#include "framework/adv/ADVAssetLoader.h"

#include "assets/downloads/RequestException.h"
#include "core/Files.h"
#include "core/Log.h"
#include "engine/layout/Layouts.h"
#include "framework/adv/ADVFolderPath.h"
#include "framework/adv/ADVUtility.h"

namespace Orvel::ADV {

Task<Asset> ADVAssetLoader::LoadAssetAsync(std::string path, AssetKind kind)
{
    path = ADVUtility::NormalizePath(path);
    if (!_loader || !SafePath(path))
        co_return Asset();
    if (kind == AssetKind::Template && Layouts::Exists(path))
        co_return co_await Layouts::LoadAsync(path);
    auto asset = co_await Outcome(_loader->LoadAssetAsync(path, kind));
    // When a script cannot be downloaded, the story fails. When another file cannot be downloaded, the error is only
    // logged and the file counts as missing.
    if (path.starts_with(ADVFolderPath::ScenarioDataFolderPath) || !asset.As<Network::RequestException>())
        co_return std::move(*asset);
    Log::Report(asset.Error());
    co_return Asset();
}

} // namespace Orvel::ADV
