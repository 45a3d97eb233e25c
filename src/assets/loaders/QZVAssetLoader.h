#pragma once

#include "assets/loaders/IAssetLoader.h"

class QZVAssetLoader {
public:
    // The game's standard loader. It reads the downloaded file, which is downloaded at its first use. When there is
    // none, it reads the file packaged with the program. It does not look into bundles. For icons, card pictures and
    // banners use TextureCache instead.
    static const std::shared_ptr<IAssetLoader>& Default();
};
