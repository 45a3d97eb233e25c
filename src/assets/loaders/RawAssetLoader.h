#pragma once

#include "assets/loaders/IAssetLoader.h"

#include <map>

namespace Orvel::AssetManagement {

// Serves values that are in memory already, each only as what it is.
class RawAssetLoader : public IAssetLoader {
public:
    explicit RawAssetLoader(std::map<std::string, Asset> assets) : _dic(std::move(assets)) {}
    RawAssetLoader(std::string key, Asset data) : _dic{{std::move(key), std::move(data)}} {}

    Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) override;

private:
    const std::map<std::string, Asset> _dic;
};

} // namespace Orvel::AssetManagement
