#pragma once

#include "assets/loaders/IAssetLoader.h"

#include <vector>

namespace Orvel::AssetManagement {

// Asks its loaders one after another until one has the file or fails. A file that none has is logged as an error.
class MultiAssetLoader : public IAssetLoader {
public:
    using Loaders = std::vector<std::shared_ptr<IAssetLoader>>;

    explicit MultiAssetLoader(Loaders loaders) : _loaderList(std::move(loaders)) {}

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;

private:
    const Loaders _loaderList;
};

} // namespace Orvel::AssetManagement
