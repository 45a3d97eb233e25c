#pragma once

#include "assets/loaders/IAssetLoader.h"

class QZVAssetLoader {
public:
    // The game's loader: the downloaded file, fetched at its first use, or else the one packaged with the program.
    // It does not look into bundles. Pictures of the interface go through TextureCache.
    static const std::shared_ptr<IAssetLoader>& Default();
};
