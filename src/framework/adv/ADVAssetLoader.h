#pragma once

#include "assets/loaders/IAssetLoader.h"

namespace Orvel::ADV {

// Where stories take their scripts and pictures from. The start-up sets it.
struct ADVAssetLoader {
    static inline std::shared_ptr<AssetManagement::IAssetLoader> Loader;
};

} // namespace Orvel::ADV
