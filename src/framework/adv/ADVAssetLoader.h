#pragma once

#include "assets/loaders/IAssetLoader.h"

namespace Orvel::ADV {

// Loads the scripts, tables and pictures of stories. SetLoader() is called once at start-up.
class ADVAssetLoader {
public:
    static void SetLoader(std::shared_ptr<IAssetLoader> loader) { _loader = std::move(loader); }

    // The result is empty when the file is missing. The path may come from a downloaded script, so a path that leads
    // out of the content folder is logged and counts as missing. For a template, the program's own layouts are searched
    // first.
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
