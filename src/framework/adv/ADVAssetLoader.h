#pragma once

#include "assets/loaders/IAssetLoader.h"

namespace Orvel::ADV {

// Where stories take their scripts and pictures from. The start-up sets it.
class ADVAssetLoader {
public:
    static void SetLoader(std::shared_ptr<IAssetLoader> loader) { _loader = std::move(loader); }

    // Paths come from downloaded scripts: one that leads out of the content is logged, and counts as missing.
    // Templates are looked for among the layouts first.
    template <class T> static Task<typename AssetManagement::AssetTraits<T>::Result> LoadAsync(std::string path)
    {
        using Traits = AssetManagement::AssetTraits<T>;
        co_return Traits::From(co_await LoadAssetAsync(std::move(path), Traits::Kind));
    }

private:
    static Task<Asset> LoadAssetAsync(std::string path, AssetKind kind);

    static inline std::shared_ptr<IAssetLoader> _loader;
};

} // namespace Orvel::ADV
