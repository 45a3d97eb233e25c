#pragma once

#include "assets/loaders/IAssetLoader.h"

namespace Orvel::ADV {

// Loads the scripts, tables and pictures of stories. SetLoader() is called once at start-up.
class ADVAssetLoader {
public:
    static void SetLoader(std::shared_ptr<IAssetLoader> loader) { _loader = std::move(loader); }

    // Loads a file for a story. Templates are first searched for among the program's own layouts. The result is empty
    // when the file is missing, or when the path is not safe: paths must be checked, because they may come from
    // downloaded scripts.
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
