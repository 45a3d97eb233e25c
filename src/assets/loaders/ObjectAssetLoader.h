#pragma once

#include "assets/loaders/IAssetLoader.h"

namespace Orvel::AssetManagement {

// The base of the loaders that can also load layouts, which the other loaders cannot. A layout is loaded as a Template.
class ObjectAssetLoader : public IAssetLoader {
public:
    using IAssetLoader::LoadAsync;

    // Without a type argument, loads a layout.
    Task<Template<>> LoadAsync(std::string path) { return LoadAsync<Template<>>(std::move(path)); }
};

} // namespace Orvel::AssetManagement
