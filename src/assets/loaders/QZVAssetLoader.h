#pragma once

#include "assets/loaders/IAssetLoader.h"

class QZVAssetLoader {
public:
    // The game's standard loader. It downloads a file at its first use, and then reads it from the device. A file that
    // the server does not list is looked for among the files that are packaged with the program. Files in bundles are
    // not found. For icons, card pictures and banners, use TextureCache instead.
    static const std::shared_ptr<IAssetLoader>& Default();
};
