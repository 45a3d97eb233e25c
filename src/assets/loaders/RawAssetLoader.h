#pragma once

#include "assets/loaders/IAssetLoader.h"

#include <map>

namespace Orvel::AssetManagement {

// Serves values that are already in memory. Each can only be loaded as the type that it has.
class RawAssetLoader : public IAssetLoader {
public:
    explicit RawAssetLoader(std::map<std::string, Asset> assets) : _dic(std::move(assets)) {}
    RawAssetLoader(std::string key, Asset data) : _dic{{std::move(key), std::move(data)}} {}

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;

private:
    const std::map<std::string, Asset> _dic;
};

} // namespace Orvel::AssetManagement
