#pragma once

#include "assets/loaders/ObjectAssetLoader.h"

namespace Orvel::AssetManagement {

// What is built into the program: layouts and packaged pictures. They go by name, so a path loses its file ending.
class ResourcesAssetLoader : public ObjectAssetLoader {
public:
    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;
};

} // namespace Orvel::AssetManagement
