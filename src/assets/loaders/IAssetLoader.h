#pragma once

#include "engine/assets/Asset.h"
#include "engine/tasks/Task.h"

#include <memory>
#include <optional>
#include <string>

namespace Orvel::AssetManagement {

// Describes a type that callers can load, such as Texture. `Kind` is the AssetKind to load, and `Result` is the type
// that callers get. From() makes the Result from the loaded asset. If the file did not exist, the Result is empty.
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

// Loads files by their relative paths. If the loader has no such file, the result is empty. The same happens if a
// picture is requested, but the file contains none. If a file cannot be deciphered, or if it is a damaged layout or
// bundle, the task fails. Loaders cache nothing, and must be held by a std::shared_ptr.
//
//     std::optional<std::string> text = co_await loader->LoadAsync<std::string>("ondemand/documents/license.txt");
class IAssetLoader : public std::enable_shared_from_this<IAssetLoader> {
public:
    virtual ~IAssetLoader() = default;

    // The result is a std::shared_ptr for Texture and Picture, a std::optional for std::string and Bytes, and the
    // Template itself for a Template.
    template <class T> Task<typename AssetTraits<T>::Result> LoadAsync(std::string path)
    {
        co_return AssetTraits<T>::From(co_await LoadAssetAsync(std::move(path), AssetTraits<T>::Kind));
    }

    // Like LoadAsync(), for files that the game can do without, such as decorations. When the file cannot be read, the
    // error is only logged, and the result is empty.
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
