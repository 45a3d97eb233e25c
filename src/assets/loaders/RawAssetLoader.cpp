#include "assets/loaders/RawAssetLoader.h"

namespace Orvel::AssetManagement {

Task<Asset> RawAssetLoader::LoadAssetAsync(std::string path, AssetKind kind)
{
    const auto found = _dic.find(path);
    return DoneTask(found != _dic.end() && IsOfKind(found->second, kind) ? found->second : Asset());
}

} // namespace Orvel::AssetManagement
