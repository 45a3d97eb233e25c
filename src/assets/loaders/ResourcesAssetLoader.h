#pragma once

#include "assets/loaders/ObjectAssetLoader.h"

namespace Orvel::AssetManagement {

// Loads what is built into the program: layouts and packaged pictures. Both are found by their name without a file
// ending, so the ending of the path is ignored.
class ResourcesAssetLoader : public ObjectAssetLoader {
public:
    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;
};

} // namespace Orvel::AssetManagement
