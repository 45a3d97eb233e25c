#pragma once

#include "assets/loaders/IAssetLoader.h"

#include <vector>

namespace Orvel::AssetManagement {

// Asks several loaders in turn for a file, and returns the first that is found. If a loader fails with an error, the
// others are not asked. When no loader has the file, an error is logged and the result is empty.
class MultiAssetLoader : public IAssetLoader {
public:
    using Loaders = std::vector<std::shared_ptr<IAssetLoader>>;

    explicit MultiAssetLoader(Loaders loaders) : _loaderList(std::move(loaders)) {}

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;

private:
    const Loaders _loaderList;
};

} // namespace Orvel::AssetManagement
