#pragma once

#include "assets/loaders/IAssetLoader.h"

namespace Orvel::AssetManagement {

// A loader of the engine's own objects, which alone include templates.
class ObjectAssetLoader : public IAssetLoader {
public:
    using IAssetLoader::LoadAsync;

    // Without a type it is a template that is asked for.
    Task<Template<>> LoadAsync(std::string path) { return LoadAsync<Template<>>(std::move(path)); }
};

} // namespace Orvel::AssetManagement
