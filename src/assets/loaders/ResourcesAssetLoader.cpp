#include "assets/loaders/ResourcesAssetLoader.h"

#include "engine/graphics/Picture.h"
#include "engine/layout/Layouts.h"

namespace Orvel::AssetManagement {

Task<Asset> ResourcesAssetLoader::LoadAssetAsync(std::string path, AssetKind kind)
{
    const std::string name = std::filesystem::path(path).replace_extension();
    if (kind == AssetKind::Template) {
        if (Template<> layout = co_await Layouts::LoadAsync(name))
            co_return layout;
    } else if (kind == AssetKind::Picture || kind == AssetKind::Texture) {
        if (const auto picture = Picture::Load(name))
            co_return kind == AssetKind::Picture ? Asset(picture) : Asset(picture->GetTexture());
    }
    co_return Asset();
}

} // namespace Orvel::AssetManagement
