#pragma once

#include "engine/assets/Asset.h"
#include "engine/tasks/Task.h"

#include <memory>
#include <optional>
#include <string>

namespace Orvel::AssetManagement {

// The types that a loader can be asked for: how each is held in an Asset, and the result that can also be nothing.
template <class T> struct AssetTraits;

template <AssetKind KindOfT, class HeldAs, class ResultAs = HeldAs> struct AssetTraitsOf {
    static constexpr AssetKind Kind = KindOfT;
    using Result = ResultAs;

    static Result From(Asset asset)
    {
        HeldAs* held = std::get_if<HeldAs>(&asset);
        return held ? Result(std::move(*held)) : Result();
    }
};

template <> struct AssetTraits<Texture> : AssetTraitsOf<AssetKind::Texture, std::shared_ptr<Texture>> {};
template <> struct AssetTraits<Picture> : AssetTraitsOf<AssetKind::Picture, std::shared_ptr<Picture>> {};
template <>
struct AssetTraits<std::string> : AssetTraitsOf<AssetKind::Text, std::string, std::optional<std::string>> {};
template <> struct AssetTraits<Bytes> : AssetTraitsOf<AssetKind::Bytes, Bytes, std::optional<Bytes>> {};

template <class Root> struct AssetTraits<Template<Root>> {
    static constexpr AssetKind Kind = AssetKind::Template;
    using Result = Template<Root>;

    static Result From(Asset asset)
    {
        const auto* layout = std::get_if<Template<>>(&asset);
        return layout ? Result(layout->Plan()) : Result();
    }
};

// Gives the content at a relative path, or nothing when it has none there. What is there but cannot be deciphered or
// read fails the task. Loaders are held by std::shared_ptr and cache nothing.
//
//     std::optional<std::string> text = co_await loader->LoadAsync<std::string>("ondemand/documents/license.txt");
class IAssetLoader : public std::enable_shared_from_this<IAssetLoader> {
public:
    virtual ~IAssetLoader() = default;

    // Texture and Picture come as a std::shared_ptr, std::string and Bytes as a std::optional, a Template as it is.
    template <class T> Task<typename AssetTraits<T>::Result> LoadAsync(std::string path)
    {
        co_return AssetTraits<T>::From(co_await LoadAssetAsync(std::move(path), AssetTraits<T>::Kind));
    }

    // For a decoration: nothing also for one that cannot be read, which only the log tells.
    template <class T> Task<typename AssetTraits<T>::Result> LoadOrNothingAsync(std::string path)
    {
        auto asset = co_await Outcome(LoadAsync<T>(std::move(path)));
        if (asset)
            co_return std::move(*asset);
        RunGuarded([&asset] { asset.Rethrow(); });
        co_return {};
    }

    virtual Task<Asset> LoadAssetAsync(std::string path, AssetKind kind) = 0;
};

} // namespace Orvel::AssetManagement

using Orvel::AssetManagement::IAssetLoader;
