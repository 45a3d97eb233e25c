#pragma once

#include "assets/loaders/IAssetLoader.h"

namespace Orvel::Addons::Live2D {

// Loads the models of animated characters. SetLoader() is called once at start-up.
class Live2DAssetLoader {
public:
    static void SetLoader(std::shared_ptr<IAssetLoader> loader) { _loader = std::move(loader); }

    template <class T> static auto LoadAsync(std::string path)
    {
        using Result = AssetManagement::AssetTraits<T>::Result;
        return _loader ? _loader->LoadAsync<T>(std::move(path)) : DoneTask(Result());
    }

    template <class T> static bool IsTypeOf() { return dynamic_cast<T*>(_loader.get()) != nullptr; }

private:
    static inline std::shared_ptr<IAssetLoader> _loader;
};

} // namespace Orvel::Addons::Live2D
