#pragma once

#include "assets/loaders/IAssetLoader.h"

namespace Orvel::AssetManagement {

// The base of loaders that can load layouts in addition to other assets. A layout is loaded as a Template.
class ObjectAssetLoader : public IAssetLoader {
public:
    using IAssetLoader::LoadAsync;

    // Without a type argument, loads a layout.
    Task<Template<>> LoadAsync(std::string path) { return LoadAsync<Template<>>(std::move(path)); }
};

} // namespace Orvel::AssetManagement
